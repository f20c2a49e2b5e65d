/*
 * Fills the shared Game object with alliance configuration and the player's alliance state, then
 * keeps it current from server pushes. LoadAllianceConfig and LoadAlliance read whole documents,
 * while BindAlliancePushes ties named pushes to handlers for a single change. The handlers for
 * points, gift level and gifts store the new data first and then fire a static signal, because
 * listeners take no data from the signal and read Game again. Help requests follow the same path,
 * but their signal goes through ScheduleTask.
 */
namespace tovo.Core;

public partial class GameManager
{
    public static Signal UpdateAlliancePoints { get; } = new();
    public static Signal UpdateAllianceGifts { get; } = new();
    public static Signal UpdateAllianceGiftLevel { get; } = new();

    /// <summary>The player's embassy has changed.</summary>
    public static Signal UpdateReinforcements { get; } = new();

    public static void FireUpdateAllianceGiftEvent() => UpdateAllianceGifts.Fire();

    /// <summary>
    /// A section that is absent from the document leaves the earlier value in place. Researches and
    /// gifts become dictionaries keyed by their member number, so a gift's type is also its key in
    /// Game.AllianceGifts.
    /// </summary>
    private static void LoadAllianceConfig(JsonNode config)
    {
        var game = Game.Instance;
        if (config.GetValue("donationPrizes") is { } prizes)
            game.DonationPrizesConfig = new DonationPrizes(prizes);
        if (config.GetValue("allianceResearches") is { } researches)
            game.AllianceResearchDefinitions = researches
                .NumberedMembers()
                .ToDictionary(r => r.Key, r => new AllianceResearch(r.Value, $"{r.Key}"));
        if (config.GetValue("allianceDonation") is { } donation)
            game.AllianceResearchSettings = new AllianceResearchSettings(donation);
        if (config.GetValue("allianceGifts") is { } gifts)
            Game.AllianceGifts = gifts
                .NumberedMembers()
                .ToDictionary(gift => gift.Key, gift => new AllianceGiftItem(gift.Value, gift.Key));
    }

    private void LoadAlliance(JsonNode player)
    {
        var game = Game.Instance;
        OfferFreeGold();
        game.SetAllianceGiftLevel(player.GetValue("allianceGiftLevel"));
        game.SetAlliancePoints(player.GetValue("alliancePoints"));
        if (player.GetValue("allianceGifts") is { } gifts)
        {
            AddAllianceGifts(gifts.Children());
            // The badge listens to the gifts signal only while it is enabled, so it is also told
            // directly.
            uiScripts.uiAllianceGiftsNotify.OnUpdateEvent();
        }
        if (player.GetValue("embassy") is { } embassy)
            game.EmbassyDetails = new EmbassyBuildingDetails(embassy);
        game.SetAllianceStorageResources(player.GetValue("allianceResources"));
        game.SetAllianceResearchData(player.GetValue("allianceResearch"));
        if (player.GetValue("reinforcements") is { } reinforcements)
            AddReinforcements(reinforcements.GetValue("activeMarches").Children());
    }

    private void BindAlliancePushes()
    {
        DefineGameEventDelegatesAllianceResearch();
        BindReinforcementPushes();
        OnPush("onHelpRequest", ApplyHelpRequest);
        OnPush("onHelpReceived", AnnounceHelp);
        OnPush("onRefreshAlliancePoints", RefreshAlliancePoints);
        // This push carries a single gift, so it is wrapped in a list to share the path used at
        // load.
        OnPush("onRefreshAllianceGift", body => AddAllianceGifts([body]));
        OnPush("onRefreshAllianceGiftLevel", RefreshAllianceGiftLevel);
        OnPush("onAutoInviteAlliance", ShowAutoInvite);
    }

    /// <summary>
    /// Appends without looking for a gift of the same ID, and fires one signal for the whole batch.
    /// </summary>
    private static void AddAllianceGifts(IEnumerable<JsonNode?> gifts)
    {
        Game.Instance.PlayerAllianceGifts.AddRange(gifts.Select(gift => new AllianceGift(gift)));
        FireUpdateAllianceGiftEvent();
    }

    private static void RefreshAllianceGiftLevel(JsonNode? body)
    {
        Game.Instance.SetAllianceGiftLevel(body);
        UpdateAllianceGiftLevel.Fire();
    }

    private static void RefreshAlliancePoints(JsonNode? body)
    {
        Game.Instance.SetAlliancePoints(body);
        UpdateAlliancePoints.Fire();
    }

    /// <summary>Replaces the request of that player and kind, or drops it when it needs no more from this player.</summary>
    private void ApplyHelpRequest(JsonNode? request)
    {
        if (request == null)
            return;
        var game = Game.Instance;
        // A request with 3 of 5 helps is open; at 5 of 5 it is closed, so the old copy is removed
        // and nothing is put back.
        var isOpen = request.Int("helps_received") != request.Int("helps_requested");
        bool IsOlderCopy(JsonNode? entry) =>
            entry.Int("userId") == request.Int("userId") && entry.Text("type") == request.Text("type");

        if (IsOwnHelpRequest(request))
        {
            // The old copy goes first in both branches, so a renewed request does not stand beside
            // its earlier state.
            game.RemoveUserHelpRequest(game.UserHelpRequests.FirstOrDefault(IsOlderCopy));
            if (isOpen)
                game.AddUserHelpRequest(request);
        }
        else
        {
            game.removeHelpRequest(game.getHelpRequests().FirstOrDefault(IsOlderCopy));
            // The helpers are keyed by user ID. Once this player is among them, an ally's request
            // stays out of the list even while it still wants more helps.
            if (isOpen && !request.GetValue("helpers").Has($"{game.User.Id}"))
            {
                game.addHelpRequest(request);
                onHelpRequest = true;
            }
        }
        // The button is only hidden here, when nothing is left to help with; nothing in this
        // method shows it.
        if (!game.showHelpAll())
            uiComponents.helpAllButton.SetActive(false);
        ScheduleTask(() => UpdateHelpRequestsView.Fire());
    }

    private static void AnnounceHelp(JsonNode? body)
    {
        var timerType = body.Text("timerType");
        // A timer type without a localised name appears in the text as the server sent it.
        var text = Localization.Get(
            "UserHelpedYouOnTimer",
            ("User", body.Text("helperName")),
            ("Timer", Localization.TryGet($"HelpTimer.{timerType}", out var timer) ? timer : timerType)
        );
        UINotification.Instance.Show(Localization.Get("HelpReceived"), text, "help_notification_icon");
    }
}
