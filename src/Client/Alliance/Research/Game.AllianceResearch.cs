/*
 * Holds the client's copy of the alliance's research state: definitions, storage, donations, the
 * running research and the recommended one. Server data enters through the Set methods, which
 * store it first and then redraw the screens that are showing or fire the donations signal.
 * Progress is written into the research definitions, so those have to be loaded before any
 * progress is read. A running research ends here when progress reaches its level, not when its
 * timer runs out.
 */
namespace tovo.Core;

public partial class Game
{
    /// <summary>
    /// Keyed by research id, which is also the number of its AllianceResearchType; the screens look
    /// researches up by casting the type to int.
    /// </summary>
    public Dictionary<int, AllianceResearch> AllianceResearchDefinitions { get; set; } = [];
    public AllianceResearchSettings? AllianceResearchSettings { get; set; }
    public DonationPrizes? DonationPrizesConfig { get; set; }

    /// <summary>The alliance's storage, by resource key.</summary>
    public Dictionary<string, int> AllianceResearchCurrentResources { get; private set; } = [];
    /// <summary>
    /// Null until a message brings "todayDonated", and again after a reset; the tree then shows 0
    /// points.
    /// </summary>
    public AllianceResearchDonated? AllianceResearchDonated { get; private set; }

    /// <summary>The moment to which the server's count of donation chances refers.</summary>
    public DateTime AllianceResearchDonatedServerUpdatedAt { get; set; }
    /// <summary>
    /// Null when no research runs. An elapsed timer does not clear it, so readers also check the
    /// time left.
    /// </summary>
    public AllianceResearchInProgress? AllianceResearchInProgress { get; set; }
    public AllianceResearchType RecommendedAllianceResearchType { get; private set; }

    /// <summary>The first research that is neither running nor complete.</summary>
    public AllianceResearch? FirstUnfinishedAllianceResearch =>
        AllianceResearchDefinitions.Values.FirstOrDefault(research =>
            research.Player is { ResearchInProgress: false, ResearchAtMaxLevel: false }
        );

    /// <summary>
    /// Replaces the whole dictionary instead of merging. A resource missing from the new data
    /// counts as not enough, even for a needed amount of 0.
    /// </summary>
    public void SetAllianceStorageResources(JsonNode? data) => AllianceResearchCurrentResources = data.ToNamedInts();

    public void SetAllianceResearchData(JsonNode? data)
    {
        // Each of the three parts is optional, and one that is absent leaves the stored state as
        // it was.
        if (data.GetValue("todayDonated") is { } donated)
        {
            AllianceResearchDonated = new AllianceResearchDonated(donated);
            GameManager.InvokeDonationsRefresh();
            GameManager.Instance.uiScripts.uiAllianceGiftsNotify.OnUpdateEvent();
        }
        // The timer is read before the progress because HandleResearchFinished compares the
        // progress with the running research.
        if (data.GetValue("allianceResearchTimer") is { } timer)
            AllianceResearchInProgress = new AllianceResearchInProgress(timer);
        if (data.GetValue("allianceResearches") is { } progress)
            SetAllianceResearchInfo(progress);
    }

    /// <summary>Reads progress entries keyed by research id, then by the level being worked on.</summary>
    public void SetAllianceResearchInfo(JsonNode? data)
    {
        // Starts from no recommendation, so one that the new data no longer marks does not
        // survive.
        RecommendedAllianceResearchType = AllianceResearchType.NONE;
        foreach (var (id, levels) in data.NumberedMembers())
        {
            // Progress for an id without a definition is skipped, since there is no object to
            // write it to.
            if (!AllianceResearchDefinitions.TryGetValue(id, out var research))
                continue;
            foreach (var (level, entry) in levels.NumberedMembers())
            {
                research.SetProgress(level, entry.GetValue("researchPoints")?.AsInt());
                // Must follow SetProgress: it decides by the current level, which the new points
                // may have raised.
                HandleResearchFinished(research);
                if (entry.GetValue("recommended") is { } recommended)
                    Recommend(research.Config.Type, recommended.AsText() == "true");
            }
        }
    }

    /// <summary>Takes over what the latest donation's reply brought.</summary>
    public void SetValidatedAllianceResearchDonated()
    {
        // Clearing ChanceReceived makes this step run once for each received chance; a second call
        // finds null and leaves DonateChances alone.
        if (AllianceResearchDonated is { ChanceReceived: { } chance })
        {
            AllianceResearchDonated.DonateChances = new AllianceResearchDonated.Chance(chance);
            AllianceResearchDonated.ChanceReceived = null;
        }
        // A received amount of 0 means nothing to take over, so the known gold amount stays.
        if (AllianceResearchDonated is { GoldReceived: not 0 })
            AllianceResearchDonated.GoldAmount = AllianceResearchDonated.GoldReceived;
        GameManager.InvokeDonationsRefresh();
        UIAllianceResearchDetailsView.Shown?.UpdateDonationsNotifications();
        UIAllianceResearchDetailsView.Shown?.Set();
    }

    // The running research is over once the level it worked on counts as completed.
    private void HandleResearchFinished(AllianceResearch research)
    {
        if (AllianceResearchInProgress is not { } running || running.ResearchType != research.Config.ResearchId)
            return;
        // With level 5 being researched, a current level of 4 keeps it running and 5 ends it.
        if (research.Player.CurrentLevel < running.ResearchLevel)
            return;
        // Cleared before the screens are told, because UpdateResearchInProgress reads this
        // property to hide its panel.
        AllianceResearchInProgress = null;
        research.Player.SetIsInProgress(false);
        UIAllianceResearch.Shown?.UpdateResearchInProgress();
        // Whichever research it shows: the finished one may have unlocked that, or kept it from starting.
        if (UIAllianceResearchDetailsView.Shown is { } details)
            details.UpdateView(details.AllianceResearch);
    }

    private void Recommend(AllianceResearchType type, bool recommended)
    {
        // Returns when nothing changes. With A recommended, "false" for B gives false == false and
        // is ignored, while "false" for A gives false == true and goes on to clear the mark.
        if (recommended == (RecommendedAllianceResearchType == type))
            return;
        RecommendedAllianceResearchType = recommended ? type : AllianceResearchType.NONE;
        UIAllianceResearch.Shown?.UpdateRecommendedResearch();
        UIAllianceResearchDetailsView.Shown?.UpdateRecommendedButton();
    }

    /// <summary>
    /// Drops what belongs to the alliance and the player's donations; definitions, settings and
    /// prizes stay loaded.
    /// </summary>
    private void ResetAllianceResearch()
    {
        AllianceResearchCurrentResources = [];
        AllianceResearchDonated = null;
        AllianceResearchInProgress = null;
        RecommendedAllianceResearchType = AllianceResearchType.NONE;
    }
}
