/*
 * Turns packs bought, monsters and forts defeated and the deeds of lords into gifts, and lets
 * players open and clear their own. Handing out goes through Gifting, which fills each human's
 * GiftBox; opening happens in Open, whether for one gift or for all. Open draws the reward, pays
 * it out and adds points to the alliance's gift level, which in turn raises the luck of later
 * draws. A player without an alliance keeps his gifts, but they are hidden until he joins one.
 */
using Zund.LocalServer.Items;
using Zund.LocalServer.Monsters;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Alliances;

/// <summary>What earns an alliance gifts, and opening and clearing them.</summary>
public sealed class AllianceGiftsArea : Area
{
    private static AllianceGiftTable Table => AllianceGiftTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.allianceHandler.collectGift", request => Open(request.Player, Named(request)));
        on.Route("city.allianceHandler.collectAllGifts", request => OpenAll(request.Player));
        on.Route("city.allianceHandler.clearGift", Clear);
        on.Route("city.allianceHandler.clearExpiredGifts", request => ClearSpent(request.Player));
        on.Mirror("onRefreshAllianceGiftLevel", DescribeLevel, atLogIn: false);
        on.Event<PackBought>((buyer, bought) => Share(buyer, bought.Pack));
        on.Event<MonsterDefeated>((hunter, monster) => hunter.GiftAlliance(Table.TypeForMonster(monster.Level)));
        on.Event<FortDefeated>(Share);
        on.Event<AllianceJoined>((member, _) => Gifting.HandOver(member));
        // Only opened and expired gifts go. Those that still wait stay in the box, and HandOver
        // gives them fresh time when he next joins an alliance.
        on.Event<AllianceLeft>((leaver, _) => ClearSpent(leaver));
        on.LordDeed("earnGift", TimeSpan.FromMinutes(6), Lords.Allies, (lord, _) => EarnGift(lord));
        on.LordDeed("buyPack", TimeSpan.FromMinutes(40), Lords.Allies, (lord, _) => BuyPack(lord));
    }

    public override void Configure(JsonObject config) =>
        config["allianceGifts"] = Wire.ToJson(
            Table.Types.ToDictionary(type => type.Key, type => new { type.Value.Points, type.Value.Level })
        );

    // Gifts that nobody clears go by themselves, while no client holds a copy of them.
    public override void LoggedIn(Player player)
    {
        // An expired gift stays listed for another HoursToOpen before it goes. The boxes of
        // players without an alliance are left alone, because their gifts get a new expiry on
        // joining.
        if (player.Get<Membership>().IsMember())
            player.Find<GiftBox>()?.Gifts.RemoveAll(gift => gift.ExpireAt.AddHours(Table.HoursToOpen) < player.Now);
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(
            new
            {
                allianceGiftLevel = DescribeLevel(player),
                allianceGifts = OwnGifts(player).Select(gift => gift.Describe(player.Now)),
            }
        );

    // Without an alliance they wait here until he joins one.
    private static List<AllianceGift> OwnGifts(Player player) =>
        player.Get<Membership>().IsMember() ? player.Peek<GiftBox>()?.Gifts ?? [] : [];

    /// <summary>
    /// Without an alliance this is an empty object rather than null.
    /// </summary>
    private static object DescribeLevel(Player player) =>
        player.PeekAlliance() is { } alliance
            ? new
            {
                level = alliance.GiftLevel,
                points = alliance.GiftPoints,
                pointsRequired = Gifting.PointsToRise(alliance),
            }
            : new { };

    private static void Share(Player buyer, Pack pack)
    {
        // Some packs bring no gift. Where one does, isPromised gives the buyer his own copy even
        // if he has no alliance.
        if (pack.GiftType is { } type)
            buyer.GiftAlliance(type, isPromised: true, pack.Id);
    }

    private static void Share(Player victor, FortDefeated fort)
    {
        // Only the caller shares the fort's gift; for anyone else the event does nothing here.
        if (fort.IsCaller)
            victor.GiftAlliance(
                Table.TypeOfLevel(MonsterTable.Instance.Forts[fort.Level].AllianceGift),
                isPromised: true
            );
    }

    /// <summary>A hunt that nobody watched.</summary>
    private static void EarnGift(Player lord) =>
        lord.GiftAlliance(Table.TypeForMonster(lord.World.Summary(lord.Id).CastleLevel));

    private static void BuyPack(Player lord)
    {
        // Draws only among packs that bring a gift, as any other would make the deed pass without
        // effect.
        var packs = Pack.All.Where(pack => pack.GiftType is not null).ToList();
        Share(lord, packs[lord.World.Random.Next(packs.Count)]);
    }

    private static AllianceGift Named(Request request) =>
        request.Player.Get<GiftBox>().Gifts.Find(gift => gift.Id == request.Int("id"))
        ?? throw Refuse("ServerNoSuchGift");

    private static object OpenAll(Player player)
    {
        var vip = player.Get<Vip>();
        // Needs both a VIP time that has been set and the level that the table asks for this
        // privilege.
        Require(
            vip.ExpireAt is not null && vip.Level >= VipTable.Instance.Privileges["collectAllAllianceGifts"],
            "ServerNeedsVipForGifts"
        );
        // Picks out the waiting gifts first, because Open refuses any other and would break off
        // the whole request.
        var waiting = player.Get<GiftBox>().Gifts.FindAll(gift => gift.Waits(player.Now));
        return new { collectedGifts = waiting.ConvertAll(gift => Open(player, gift)) };
    }

    private static object Open(Player player, AllianceGift gift)
    {
        Require(gift.Waits(player.Now), "ServerNoSuchGift");
        // The level is read anew for each gift, before its own points are added. Types needs an
        // entry for every type that can be opened, event gold included.
        var (alliance, kind) = (player.OwnAlliance(), Table.Types[gift.Type]);
        // A reward set beforehand, such as an event's gold, is kept. One drawn here is stored in
        // the gift, so that Describe can still show it afterwards.
        var reward = gift.Reward ??= Draw(kind, alliance.GiftLevel, player.World.Random);
        gift.IsOpened = true;
        if (reward.ItemId is { } itemId)
            player.Get<Inventory>().Give(itemId);
        // A drawn reward fills either the item or the loyalty points; whatever is null adds 0.
        player.Get<Membership>().Points += reward.LoyaltyPoints ?? 0;
        player.Wallet.AddGold(reward.Gold ?? 0);
        player.World.AddGiftPoints(alliance.Id, kind.Points);
        player.Raise(new AllianceGiftOpened(gift.Type));
        return gift.Describe(player.Now);
    }

    private static AllianceGift.Content Draw(AllianceGiftTable.Kind kind, int giftLevel, Random random)
    {
        // The chance of a better item grows with the level: with Luck 0.1 and LuckPerLevel 0.01,
        // level 1 gives 0.10 and level 6 gives 0.15.
        if (random.NextDouble() < Table.Luck + Table.LuckPerLevel * (giftLevel - 1))
            return new(kind.Better[random.Next(kind.Better.Length)]);
        // One lot more than there are items, and the last stands for points: with 4 items the lots
        // are 0 to 4, each equally likely, and 4 gives the points.
        var lot = random.Next(kind.Items.Length + 1);
        return lot < kind.Items.Length ? new(kind.Items[lot]) : new(LoyaltyPoints: kind.AlliancePoints);
    }

    private static void Clear(Request request)
    {
        var gift = Named(request);
        // A gift that can still be opened may not be thrown away.
        Require(!gift.Waits(request.World.Now));
        request.Player.Get<GiftBox>().Gifts.Remove(gift);
    }

    private static void ClearSpent(Player player) =>
        player.Find<GiftBox>()?.Gifts.RemoveAll(gift => !gift.Waits(player.Now));
}
