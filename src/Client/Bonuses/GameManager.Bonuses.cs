/*
 * Fills Game's boost lists and bonus totals from the server's data. LoadBoosts takes them from the
 * player's record, and BindBonusPushes ties later messages to the same helpers, so both routes
 * follow the same rules. Passes, skins and builder slots are turned into boosts without a
 * strength.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Raised when a builder slot's boost has been added.</summary>
    public static Signal OnRefreshActiveBoosts { get; } = new();

    /// <summary>Needs the skin and the builder slots: they show as boosts too.</summary>
    internal static void LoadBoosts(JsonNode player)
    {
        var game = Game.Instance;
        if (player.GetValue("kingdomPass") is { } pass)
            RefreshKingdomPass(pass);
        // A default skin shows no boost. A null end makes the boost permanent.
        if (game.ActiveSkin is { IsDefaultSkin: false } skin)
            game.AddActiveBoost(Booster.Until(skin.IsPermanent ? null : skin.ExpireDate, ActiveSkin.BoosterName));
        foreach (var (slot, expiry) in game.BuilderSlots.Builders)
            game.AddActiveBoost(Booster.Until(expiry, BuilderSlots.BoosterKey(slot)));

        // Read after the boosts made above, so an entry of the same name replaces one of those.
        ReadBoosts(player.GetValue("boosts"), game.AddActiveBoost);
        ReadBoosts(player.GetValue("arenaBoosts"), game.AddArenaActiveBoost);
        RefreshAllianceBonuses(player);
    }

    private void BindBonusPushes()
    {
        OnPush("onRefreshBonuses", body => Game.Instance.Bonuses.UpdateBonuses(body));
        OnPush("onRefreshAllianceBonuses", RefreshAllianceBonuses);
        OnPushDirect("onRefreshKingdomPass", RefreshKingdomPass);
        // A boost that no item of the player's has started: a rune's.
        OnPush("onBoostsGranted", body => ReadBoosts(body, Game.Instance.AddActiveBoost));
        OnPush("onPeaceShieldExpired", _ => Game.Instance.RemovePeaceShield());
    }

    private static void ReadBoosts(JsonNode? boosts, Action<Booster> add)
    {
        foreach (var (key, boost) in boosts.Members())
        {
            // A key that AvailableBoosts does not know is skipped without an error.
            if (ItemsHandler.AvailableBoosts.TryGetValue(key, out var name))
                add(new Booster(boost, name));
        }
    }

    /// <summary>
    /// Expects the object around "allianceBonuses"; without that member the present totals stay.
    /// </summary>
    private static void RefreshAllianceBonuses(JsonNode? json)
    {
        if (json.GetValue("allianceBonuses") is { } bonuses)
            Game.Instance.Bonuses.UpdateAllianceBonuses(bonuses);
    }

    private static void RefreshKingdomPass(JsonNode? json)
    {
        var game = Game.Instance;
        game.User.SetKingdomPass(json);
        // Relies on SetKingdomPass having just stored the new state. An inactive pass takes its
        // boost off the list.
        if (game.User.KingdomPass.IsActive)
            game.AddActiveBoost(
                Booster.Until(game.User.KingdomPass.ExpireAt, ItemsHandler.AvailableBoosts["kingdomPass"])
            );
        else
            game.ActiveBoosts.RemoveAll(boost => boost.IsKingdomPassBooster);
    }
}
