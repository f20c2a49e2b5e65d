/*
 * Redeems coupon codes for gold and items, and remembers the used codes in each player's own
 * state.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Store;

/// <summary>Codes that each player can redeem once.</summary>
public sealed class CouponsArea : Area
{
    public sealed class Redeemed
    {
        public List<string> Codes { get; init; } = [];
    }

    public override void Register(Registry on) => on.Route("city.couponsHandler.validate", Redeem);

    public override void Configure(JsonObject config) => config.Merge(new { disableCoupons = new { android = false } });

    private static object Redeem(Request request)
    {
        // The code is brought to one form before it is looked up and stored, so " abc " and "ABC"
        // count as the same code and cannot both be redeemed.
        var (player, code) = (request.Player, request.Text("code").Trim().ToUpperInvariant());
        var used = player.Get<Redeemed>().Codes;
        Require(GiftTable.Instance.Coupons.TryGetValue(code, out var coupon) && !used.Contains(code), "CouponError");
        used.Add(code);
        player.Wallet.AddGold(coupon.Gold);
        player.Get<Inventory>().Give(coupon.Items);
        return new { coupon.Gold, items = coupon.Items.Select(item => new { id = item.Key, amount = item.Value }) };
    }
}
