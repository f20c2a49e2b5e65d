/*
 * Holds the amounts, waits and limits for gifts and video rewards, read from the "gifts" table
 * into one shared Instance.
 */
namespace Zund.LocalServer.Store;

public sealed record GiftTable(
    GiftTable.Videos VideoAds,
    int[] Daily,
    int[] SecretMinutes,
    int[] Secret,
    Dictionary<string, GiftTable.Coupon> Coupons,
    int FriendGold
)
{
    public sealed record Videos(int Interval, double SpeedUpPercent, int Min, int Max);

    public sealed record Coupon(int Gold, Dictionary<int, int> Items);

    public static GiftTable Instance { get; } = Tables.Load<GiftTable>("gifts");
}
