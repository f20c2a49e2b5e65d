using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Alliances;

/// <summary>How any area hands out alliance gifts.</summary>
public static class Gifting
{
    private static AllianceGiftTable Table => AllianceGiftTable.Instance;

    /// <summary>A gift for every member of his alliance, if he has one. The lords open theirs at once.</summary>
    /// <param name="packId">The pack that he has bought, for the gift to name it and him.</param>
    public static void GiftAlliance(this Player giver, int type, int? packId = null)
    {
        if (giver.PeekAlliance() is not { } alliance)
            return;
        var (world, buyer) = (giver.World, packId is null ? null : giver.Profile.Name);
        foreach (var human in world.HumansOf(alliance))
            Deliver(human, type, gift => gift with { PlayerName = buyer, PackId = packId });
        world.AddGiftPoints(alliance.Id, Table.Types[type].Points * alliance.MemberIds.Count(world.IsLord));
    }

    /// <summary>A prize for this member alone: so many gifts of a type, or so much of an event's gold.</summary>
    public static void GiveAllianceGifts(this Player member, int type, int amount)
    {
        if (member.IsLord || !member.Get<Membership>().IsMember())
            return;
        if (type == AllianceGift.EventGold)
            Deliver(member, type, gift => gift with { Reward = new(Gold: amount) });
        else
        {
            for (var count = 0; count < amount; count++)
                Deliver(member, type, gift => gift);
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

    private static void Deliver(Player human, int type, Func<AllianceGift, AllianceGift> label)
    {
        var box = human.Get<GiftBox>();
        if (type != AllianceGift.EventGold && box.Gifts.Count(gift => gift.Waits(human.Now)) >= Table.MostWaiting)
            return;
        // The hours count from the present, so that a prize won while the game was closed is still there.
        var gift = label(new(++box.LastId, type, human.World.Present.AddHours(Table.HoursToOpen)));
        box.Gifts.Add(gift);
        human.Push("onRefreshAllianceGift", gift.Describe(human.Now));
    }
}
