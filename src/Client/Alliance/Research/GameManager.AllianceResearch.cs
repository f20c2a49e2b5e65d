namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The player's donations or donation chances may have changed.</summary>
    public static Signal UpdateAllianceResearchDonations { get; } = new();

    /// <summary>A research has started running.</summary>
    public static Signal UpdateAllianceResearchCurrentResearch { get; } = new();

    private UIAllianceResearchDetailsView ResearchDetails => uiScripts.uiAllianceResearch.researchDetailsView;

    public static void InvokeDonationsRefresh() => UpdateAllianceResearchDonations.Fire();

    public void DefineGameEventDelegatesAllianceResearch()
    {
        OnPush("onStartUnlockAllianceResearch", StartAllianceResearch);
        OnPush("onRefreshAllianceStorage", RefreshAllianceStorage);
        OnPush("onRefreshAllianceResearch", RefreshAllianceResearch);
        OnPush("onResetAllianceResearch", ResetAllianceResearch);
    }

    /// <summary>Starts the research that the details screen shows.</summary>
    public void StartResearch() => StartRoutine(IStartResearch(ResearchDetails.AllianceResearch));

    /// <summary>Donates to the research that the details screen shows.</summary>
    public void DonateAlliance(
        uint allianceResearchPoints,
        AllianceResearch.DonationType donationType,
        bool spendGold
    ) => StartRoutine(IDonateAlliance(allianceResearchPoints, donationType, spendGold));

    /// <summary>The mark itself arrives with the next progress push.</summary>
    public void SetAllianceRecommendedResearch(AllianceResearchType allianceResearchTypeType) =>
        StartRoutine(ISetAllianceRecommendedResearch(allianceResearchTypeType));

    private static IEnumerator IStartResearch(AllianceResearch research) =>
        IExchange(
            response =>
                RequestManager.Instance.AllianceResearchStartResearch(
                    (int)research.Config.Type,
                    research.TargetLevel,
                    response
                ),
            ExplainResearchRefusal
        );

    private static IEnumerator ISetAllianceRecommendedResearch(AllianceResearchType type) =>
        IExchange(
            response => RequestManager.Instance.AllianceResearchSetRecommended(type, response),
            ExplainResearchRefusal
        );

    private IEnumerator IDonateAlliance(uint points, AllianceResearch.DonationType donationType, bool spendGold)
    {
        var research = ResearchDetails.AllianceResearch;
        return IExchange(
            response =>
                RequestManager.Instance.AllianceResearchDonate(
                    (int)research.Config.Type,
                    research.TargetLevel,
                    response,
                    points,
                    spendGold
                ),
            response => TakeDonationReply(response, donationType)
        );
    }

    private void TakeDonationReply(Response response, AllianceResearch.DonationType donationType)
    {
        if (response.Succeeded)
        {
            Game.Instance.AllianceResearchDonated?.HoldReply(response.Message);
            ResearchDetails.UpdateDynamicData(donationType, donateOk: true);
            InvokeDonationsRefresh();
            return;
        }
        Game.Instance.SetValidatedAllianceResearchDonated();
        ResearchDetails.UpdateDynamicData(donationType, donateOk: false);
        UINotification.Instance.ShowTerms("Error", "GoldMineErrorMessage", "_empty");
    }

    /// <summary>Says why, and gives back the button that was tapped.</summary>
    private static void ExplainResearchRefusal(Response response)
    {
        if (response.Succeeded)
            return;
        Server.Explain(response);
        UIAllianceResearchDetailsView.Shown?.SetAfterDonate();
    }

    private static void StartAllianceResearch(JsonNode? body)
    {
        if (body.GetValue("allianceResearchTimer") is not { } timer)
            return;
        Game.Instance.AllianceResearchInProgress = new AllianceResearchInProgress(timer);
        UpdateAllianceResearchCurrentResearch.Fire();
    }

    private static void RefreshAllianceStorage(JsonNode? body)
    {
        if (body.GetValue("allianceResources") is not { } resources)
            return;
        Game.Instance.SetAllianceStorageResources(resources);
        if (UIAllianceResearchDetailsView.Shown is { CanStart: true } details)
            details.SetAfterDonate();
    }

    private static void RefreshAllianceResearch(JsonNode? body)
    {
        Game.Instance.SetAllianceResearchInfo(body);
        UIAllianceResearchDetailsView.Shown?.UpdateDonateButtons(null, updateBoth: true);
        UIAllianceResearchDetailsView.Shown?.SetAfterDonate();
        UIAllianceResearch.Shown?.RefreshTreeBranches();
    }

    private static void ResetAllianceResearch(JsonNode? body)
    {
        Game.Instance.SetAllianceResearchData(body);
        UIAllianceResearchDetailsView.Shown?.Set();
    }
}
