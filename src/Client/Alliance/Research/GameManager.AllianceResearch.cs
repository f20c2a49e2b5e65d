/*
 * Sends the player's research actions to the server and takes in the server's pushes about
 * research. Actions read their research from the details screen and go out through Server.Ask,
 * whose accepted and refused callbacks bring the screens up to date. Pushes are bound to their
 * handlers in DefineGameEventDelegatesAllianceResearch; each handler stores the new state in Game
 * before it fires a signal or redraws, since the listeners read their values from there.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The player's donations or donation chances may have changed.</summary>
    public static Signal UpdateAllianceResearchDonations { get; } = new();

    /// <summary>A research has started running.</summary>
    public static Signal UpdateAllianceResearchCurrentResearch { get; } = new();

    /// <summary>
    /// Used without a null check, unlike Shown, because donation replies update this screen even if
    /// the player has left it meanwhile.
    /// </summary>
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
    public void StartResearch()
    {
        // Taken once, at the tap, so that the request keeps to this research if the details screen
        // moves on to another.
        var research = ResearchDetails.AllianceResearch;
        AskAboutResearch(response =>
            m_RequestManager.AllianceResearchStartResearch((int)research.Config.Type, research.TargetLevel, response)
        );
    }

    /// <summary>Each makes the next dearer before its reply has come.</summary>
    public int GoldDonationsUnderWay { get; private set; }

    /// <summary>Donates to the research that the details screen shows.</summary>
    public void DonateAlliance(uint allianceResearchPoints, AllianceResearch.DonationType donationType, bool spendGold)
    {
        // Keeping 1 or 0 in a local lets both callbacks subtract exactly what this call added. Two
        // quick gold donations raise the count to 2, and the first reply brings it back to 1.
        var (research, gold) = (ResearchDetails.AllianceResearch, spendGold ? 1 : 0);
        GoldDonationsUnderWay += gold;
        Server.Ask(
            this,
            response =>
                m_RequestManager.AllianceResearchDonate(
                    (int)research.Config.Type,
                    research.TargetLevel,
                    response,
                    allianceResearchPoints,
                    spendGold
                ),
            accepted: reply =>
            {
                // Lowered before the updates below, so that whatever they redraw no longer counts
                // this donation as under way.
                GoldDonationsUnderWay -= gold;
                Game.Instance.AllianceResearchDonated?.HoldReply(reply);
                ResearchDetails.UpdateDynamicData(donationType, donateOk: true);
                InvokeDonationsRefresh();
            },
            refused: refusal =>
            {
                // A refusal must lower the count too, or later donations would go on being priced
                // as if this one were pending.
                GoldDonationsUnderWay -= gold;
                // Redraws the details from the stored state and fires the donations signal, so no
                // separate InvokeDonationsRefresh is needed on this path.
                Game.Instance.SetValidatedAllianceResearchDonated();
                ResearchDetails.UpdateDynamicData(donationType, donateOk: false);
                UINotification.Instance.ShowTerms("Error", refusal.ReasonOr("GoldMineErrorMessage"), "_empty");
            }
        );
    }

    /// <summary>The mark itself arrives with the next progress push.</summary>
    public void SetAllianceRecommendedResearch(AllianceResearchType allianceResearchTypeType) =>
        AskAboutResearch(response =>
            m_RequestManager.AllianceResearchSetRecommended(allianceResearchTypeType, response)
        );

    // A refusal gives back the button that was tapped.
    private void AskAboutResearch(Func<Response, IEnumerator> request) =>
        Server.Ask(
            this,
            request,
            refused: refusal =>
            {
                Server.Explain(refusal);
                UIAllianceResearchDetailsView.Shown?.SetAfterDonate();
            }
        );

    private static void StartAllianceResearch(JsonNode? body)
    {
        // A push without a timer changes nothing, so a research already running stays.
        if (body.GetValue("allianceResearchTimer") is not { } timer)
            return;
        // Stored before the signal fires: the tree's listener, UpdateResearchInProgress, takes no
        // argument and reads it from Game.
        Game.Instance.AllianceResearchInProgress = new AllianceResearchInProgress(timer);
        UpdateAllianceResearchCurrentResearch.Fire();
    }

    private static void RefreshAllianceStorage(JsonNode? body)
    {
        // Without this check a push that lacks the resources would still go on to replace the
        // stored amounts.
        if (body.GetValue("allianceResources") is not { } resources)
            return;
        Game.Instance.SetAllianceStorageResources(resources);
        if (UIAllianceResearchDetailsView.Shown is { CanStart: true } details)
            details.SetAfterDonate();
    }

    private static void RefreshAllianceResearch(JsonNode? body)
    {
        // Here the body itself is the map of research ids, whereas SetAllianceResearchData finds
        // that map under "allianceResearches". The state is updated first because the redraws
        // below read it.
        Game.Instance.SetAllianceResearchInfo(body);
        UIAllianceResearchDetailsView.Shown?.UpdateDonateButtons(null, updateBoth: true);
        UIAllianceResearchDetailsView.Shown?.SetAfterDonate();
        UIAllianceResearch.Shown?.RefreshTreeBranches();
    }

    private static void ResetAllianceResearch(JsonNode? body)
    {
        // Takes over whichever of donations, timer and progress the body holds. It does not clear
        // the rest, as the method of the same name in Game does.
        Game.Instance.SetAllianceResearchData(body);
        UIAllianceResearchDetailsView.Shown?.Set();
    }
}
