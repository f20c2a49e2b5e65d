using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Alliances;

/// <summary>How any area hands out alliance gifts.</summary>
public static class Gifting
{
    private static AllianceGiftTable Table => AllianceGiftTable.Instance;

    /// <summary>A gift for every member of the giver's alliance. The lords open theirs at once.</summary>
    /// <param name="isPromised">He has bought or won it, so his own copy comes in any case, also if he has no alliance.</param>
    /// <param name="packId">The pack that he has bought, for the gift to name it and him.</param>
    public static void GiftAlliance(this Player giver, int type, bool isPromised = false, int? packId = null)
    {
        var (world, alliance) = (giver.World, giver.PeekAlliance());
        var buyer = packId is null ? null : giver.Profile.Name;
        if (isPromised && !giver.IsLord)
            Deliver(
                giver,
                new(0, type, default)
                {
                    IsOwn = true,
                    PlayerName = buyer,
                    PackId = packId,
                }
            );
        if (alliance is null)
            return;
        foreach (var human in world.HumansOf(alliance).Where(human => !isPromised || human.Id != giver.Id))
            Deliver(human, new(0, type, default) { PlayerName = buyer, PackId = packId });
        world.AddGiftPoints(alliance.Id, Table.Types[type].Points * alliance.MemberIds.Count(world.IsLord));
    }

    /// <summary>A prize for this player alone: so many gifts of a type, or so much of an event's gold.</summary>
    public static void GiveAllianceGifts(this Player player, int type, int amount)
    {
        if (player.IsLord)
            return;
        var prize = new AllianceGift(0, type, default) { IsOwn = true };
        if (type == AllianceGift.EventGold)
            Deliver(player, prize with { Reward = new(Gold: amount) });
        else
        {
            for (var count = 0; count < amount; count++)
                Deliver(player, prize);
        }
    }

    /// <summary>What waited for him to join an alliance. His time to open it begins now.</summary>
    internal static void HandOver(Player member)
    {
        var gifts = member.Find<GiftBox>()?.Gifts ?? [];
        for (var index = 0; index < gifts.Count; index++)
        {
            gifts[index] = gifts[index] with { ExpireAt = ExpiryOf(gifts[index], member.World) };
            member.Push("onRefreshAllianceGift", gifts[index].Describe(member.Now));
        }
    }

    internal static void AddGiftPoints(this World world, int allianceId, long points)
    {
        var alliance = world.Find<Alliance>(allianceId)!;
        var (before, humans) = (alliance.GiftLevel, world.HumansOf(alliance));
        alliance.GiftPoints += points;
        while (alliance.GiftLevel < Table.MaxLevel && alliance.GiftPoints >= PointsToRise(alliance))
        {
            alliance.GiftPoints -= PointsToRise(alliance);
            alliance.GiftLevel++;
        }
        alliance.GiftPoints = Math.Min(alliance.GiftPoints, PointsToRise(alliance));
        if (alliance.GiftLevel > before)
            humans.ForEach(human => human.FileReport("allianceGiftLevel", new { level = alliance.GiftLevel }));
    }

    internal static long PointsToRise(Alliance alliance) => Table.PointsToRise.At(alliance.GiftLevel);

    private static void Deliver(Player human, AllianceGift gift)
    {
        var box = human.Get<GiftBox>();
        if (!gift.IsOwn && box.Gifts.Count(other => !other.IsOwn && other.Waits(human.Now)) >= Table.MostWaiting)
            return;
        gift = gift with { Id = ++box.LastId, ExpireAt = ExpiryOf(gift, human.World) };
        box.Gifts.Add(gift);
        if (human.Get<Membership>().IsMember())
            human.Push("onRefreshAllianceGift", gift.Describe(human.Now));
    }

    // The time counts from the present, so that a prize won while the game was closed is still there.
    private static DateTimeOffset ExpiryOf(AllianceGift gift, World world) =>
        gift.IsOwn ? world.Present.AddDays(Table.DaysToOpenOwn) : world.Present.AddHours(Table.HoursToOpen);
}
