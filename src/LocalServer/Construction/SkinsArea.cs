/*
 * Changes the castle's skin and grants the bonuses of the one worn. CastleSkin keeps the item worn
 * now and the one to go back to, while a timer runs only for a temporary skin. Wear switches
 * between them, and the end of the timer brings the lasting skin back.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Construction;

/// <summary>Castle skins. A temporary one is spent when it is put on; a permanent one need only be owned.</summary>
public sealed class SkinsArea : Area
{
    private const string SkinTimer = "castleSkin";

    public sealed class CastleSkin
    {
        /// <summary>Null for the default look.</summary>
        public int? ItemId { get; set; }

        /// <summary>What the castle wears again once a temporary skin ends.</summary>
        public int? LastingId { get; set; }
    }

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.useSkin", Wear);
        on.Timer(
            SkinTimer,
            finished: (player, _) => player.Get<CastleSkin>().ItemId = player.Get<CastleSkin>().LastingId
        );
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        if (player.Get<CastleSkin>() is { ItemId: { } id } worn)
            state["activeSkin"] = Wire.ToJson(
                new
                {
                    itemId = $"{id}",
                    expire_at = player.Timers.Find(SkinTimer)?.EndsAt,
                    lastingId = worn.LastingId is { } lasting ? $"{lasting}" : null,
                }
            );
    }

    /// <summary>
    /// A skin pays for its bonus with a counter bonus: a value of 10 adds 10 to one type and -10 to
    /// the other.
    /// </summary>
    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        player.Get<CastleSkin>().ItemId is { } id && ItemCatalogue.Get(id) is var skin
            ? [new(skin.BonusType, skin.BonusValue), new(skin.CounterBonusType, -skin.BonusValue)]
            : [];

    private static void Wear(Request request)
    {
        var player = request.Player;
        var worn = player.Get<CastleSkin>();
        // Must come before the cancel below. Without a timer, the worn skin is a permanent one or
        // the default, so it is the one to return to. With a timer, LastingId stays, so a second
        // temporary skin still falls back to the permanent one.
        if (player.Timers.Find(SkinTimer) == null)
            worn.LastingId = worn.ItemId;
        player.Timers.Cancel(SkinTimer);
        // No item id means the default look, stored as null.
        if ((worn.ItemId = request.OptionalInt("itemId")) is not { } id)
            return;

        var (skin, inventory) = (ItemCatalogue.Get(id), player.Get<Inventory>());
        Require(skin.Category == "castleSkin", "ServerItemCannotBeUsed");
        Require(inventory.Count(id) > 0, "ServerNotEnoughItems");
        if (skin.Seconds == 0)
            return;
        inventory.Spend(id);
        player.Timers.Start(SkinTimer, skin.Duration);
    }
}
