namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The player's own help requests, or those of the alliance's members, have changed.</summary>
    public static Signal UpdateHelpRequestsView { get; } = new();

    public void RequestHelp(QueueTimer timer, Action? accepted = null)
    {
        if (timer.HelpRequestedProperty.Value > 0)
            return;
        timer.Log();
        Server.Ask(
            this,
            response => m_RequestManager.RequestHelp(timer.GetStringType(), response),
            accepted: reply =>
            {
                if (reply.GetValue("helps_requested") is { } count)
                    timer.Latest.HelpRequestedProperty.Value = count.AsInt();
                AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.requestHelp);
                accepted?.Invoke();
            },
            refused: refusal =>
            {
                if (!refusal.IsLost)
                    Log.Error(
                        "Help for {Timer} was refused: {Message}",
                        timer.GetStringType(),
                        refusal.Message.AsText()
                    );
                Server.Explain(refusal);
            },
            once: timer
        );
    }

    /// <summary>Helps with the given requests of members; the player's own are removed from the array first.</summary>
    public void HelpUsers(JsonArray users, Action? accepted = null)
    {
        users.RemoveAll(IsOwnHelpRequest);
        Server.Ask(
            this,
            response => m_RequestManager.HelpUsers(users, response),
            accepted: _ =>
            {
                AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.helpAll);
                accepted?.Invoke();
            },
            once: users
        );
    }

    /// <summary>Helps with all that the members have asked for.</summary>
    public void HelpAllies() =>
        HelpUsers(
            Game.Instance.getHelpRequests(),
            () => UINotification.Instance.ShowReceived(Localization.Get("AllianceHelpOfferedText"), "help_icon")
        );

    public void SetHelpRequests(JsonArray helpRequests)
    {
        helpRequests.RemoveAll(IsOwnHelpRequest);
        Game.Instance.setHelpsRequested(helpRequests);
        uiComponents.helpAllButton.SetActive(Game.Instance.showHelpAll());
    }

    public void UpdateUserHelp(UpgradeBuildingTimer builder, JsonNode? data) =>
        MergeOwnHelp(builder.GetStringType(), data, builder.TypeId, builder.Level);

    /// <summary>Brings the player's own help record for a kind of timer up to date from the timer's counters.</summary>
    private static void MergeOwnHelp(string type, JsonNode? timer, int? what = null, int? level = null)
    {
        var requested = timer.Int("helps_requested", 1);
        var received = timer.Int("helps_received");
        var records = Game.Instance.UserHelpRequests;
        var record = records.FirstOrDefault(entry => IsOwnHelpRequest(entry) && entry.Text("type") == type);
        if (record == null)
        {
            if (requested == 0 && received == 0)
                return;
            records.Add(record = NewHelpRecord(type));
        }
        record["helps_requested"] = $"{requested}";
        record["helps_received"] = $"{received}";

        // A record outlives its timer, so the next job of the kind must not go under the last one's name.
        if (what != null)
            record["what"] = $"{what}";
        if (level != null)
            record["level"] = $"{level}";
        UpdateHelpRequestsView.Fire();
    }

    private static JsonObject NewHelpRecord(string type) =>
        new()
        {
            ["helps_requested"] = "0",
            ["helps_received"] = "0",
            ["playerName"] = Game.Instance.User.Name,
            ["type"] = type,
            ["userId"] = $"{Game.Instance.User.Id}",
        };

    private static bool IsOwnHelpRequest(JsonNode? request) =>
        request.Has("userId") && request.Int("userId") == Game.Instance.User.Id;
}
