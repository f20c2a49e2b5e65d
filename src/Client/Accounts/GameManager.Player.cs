namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The profile of a new log-in has been built.</summary>
    public static Signal<User> InitUser { get; } = new();
    public static Signal OnRefreshUser { get; } = new();
    public ReactiveProperty<uint> GoldProperty { get; } = new();

    private void LoadProfile(JsonNode player)
    {
        if (player.GetValue("titles") is { } titles)
            Game.Instance.User.SetWonderTitles(titles);
        if (player.Date("createdAt") is { } createdAt)
        {
            Game.Instance.User.CreatedAt = createdAt;
            AppsFlyerManager.CheckDay();
        }
        ReadGold(player);
    }

    private void BindPlayerPushes()
    {
        OnPushDirect("onRefreshPower", RefreshPower);
        OnPushDirect("onRefreshUser", RefreshUser);
        OnPush("onRefreshGold", ReadGold);
        OnPush("onRefreshCounters", RefreshCounters);
    }

    private void ReadGold(JsonNode? json)
    {
        if (json.GetValue("gold").GetValue("amount") is { } amount)
            GoldProperty.Value = Game.Instance.GoldAmount = amount.AsUInt();
    }

    private void RefreshPower(JsonNode? body)
    {
        if (!body.Has("power"))
            return;
        Game.Instance.User.Power = body.UInt("power");
        if (Game.Instance.User.Power >= PowerfulFrom)
            UnlockAchievement(GooglePlayServicesManager.Achievements.IncreaseYourPower);
        Response.UpdateAllPower();
    }

    private void RefreshUser(JsonNode? body)
    {
        if (body.GetValue("user") is not { } data)
            return;
        var user = Game.Instance.User;
        var (oldKingdomId, oldAllianceId, oldRank) = (user.KingdomId, user.AllianceId, user.AllianceRank);
        user.UpdateUser(data, user.KingdomPass);
        Response.UpdateAllPower();
        UISelectPlayerSide.UpdateGraphics();
        if (user.KingdomId != oldKingdomId)
            EnterKingdom(user.KingdomId);
        if (user.AllianceId != oldAllianceId)
            OnAllianceChanged(user);
        else if (user.AllianceRank != oldRank)
            AllianceChanged.Fire();
        OnRefreshUser.Fire();
        Game.Instance.Items.ResetPlayerTokens();
    }

    private void OnAllianceChanged(User user)
    {
        SwitchAllianceChat();
        OfferFreeGold();
        if (user.AllianceId <= 0)
            OnAllianceLost();
        AllianceChanged.Fire();
    }

    private void RefreshCounters(JsonNode? body)
    {
        var game = Game.Instance;
        game.TotalTroopsKilled = body.UInt("troopsKilled", game.TotalTroopsKilled);
        game.TotalMonstersKilled = body.UInt("monstersKilled", game.TotalMonstersKilled);
        PostCounters();
    }
}
