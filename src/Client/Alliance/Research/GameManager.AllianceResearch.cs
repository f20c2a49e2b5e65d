namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The player's donations or donation chances may have changed.</summary>
    public static event Action? UpdateAllianceResearchDonations;

    /// <summary>A research has started running.</summary>
    public static event Action? UpdateAllianceResearchCurrentResearch;

    public static void InvokeDonationsRefresh() => UpdateAllianceResearchDonations?.Invoke();

    public void DefineGameEventDelegatesAllianceResearch()
    {
        OnPush("onStartUnlockAllianceResearch", StartAllianceResearch);
        OnPush("onRefreshAllianceStorage", RefreshAllianceStorage);
        // TODO(alliance): after a progress push, redraw the research details view and the tree when they are shown
        OnPush("onRefreshAllianceResearch", Game.Instance.SetAllianceResearchInfo);
        OnPush("onResetAllianceResearch", Game.Instance.SetAllianceResearchData);
    }

    private static void StartAllianceResearch(JsonNode? body)
    {
        if (body.GetValue("allianceResearchTimer") is not { } timer)
            return;
        Game.Instance.AllianceResearchInProgress = new AllianceResearchInProgress(timer);
        UpdateAllianceResearchCurrentResearch?.Invoke();
    }

    private static void RefreshAllianceStorage(JsonNode? body)
    {
        if (body.GetValue("allianceResources") is { } resources)
            Game.Instance.SetAllianceStorageResources(resources);
    }
}
