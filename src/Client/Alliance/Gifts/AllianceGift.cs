/*
 * Turns one gift's JSON into an object whose status is fixed at construction, while expiry is
 * judged against the game clock at each read. Opening a gift does not change this object: a new
 * one is built from the server's reply and takes the place of the old. UpdatePackIdAndPlayerName
 * then carries the buyer's details over from the closed gift.
 */
namespace tovo.Alliances;

/// <summary>One of the player's alliance gifts.</summary>
public sealed class AllianceGift
{
    private readonly bool _arrivedExpired;

    public AllianceGift(JsonNode? json)
    {
        ID = json.UInt("id");
        Type = json.Int("giftType");
        PlayerName = json.Text("playerName");
        // -1 stands for a gift without a pack, and the gift's row tests for it before it looks up
        // the buyer.
        PackId = json.Int("packId", -1);

        var status = json.Text("status");
        IsCollected = status == "collected";
        IsAvailable = status == "available";
        _arrivedExpired = status == "expired";
        // A collected gift gets no date, so IsExpired stays false for it however old it is.
        if (!IsCollected && json.Date("expireAt") is { } expiry)
            ExpireDate = expiry;

        // An unopened gift keeps its secret, unless it is an event's gold.
        if (!IsAvailable || Type == AllianceGiftItem.EventGoldType)
            ReadReward(json.GetValue("reward"));
    }

    public uint ID { get; }
    public int Type { get; }
    public DateTime ExpireDate { get; }
    /// <summary>
    /// With a date, the gift expires once the clock is past it, not at the exact moment; without
    /// one, the status it arrived with decides.
    /// </summary>
    public bool IsExpired => ExpireDate == default ? _arrivedExpired : Game.Instance.CurrentUtcTime > ExpireDate;
    public bool IsCollected { get; }
    public bool IsAvailable { get; }
    public string Reward { get; private set; } = "";
    public Item? RewardItem { get; private set; }

    /// <summary>The member whose purchase of pack <see cref="PackId"/> produced the gift.</summary>
    public string PlayerName { get; private set; }
    public int PackId { get; private set; }

    public void UpdatePackIdAndPlayerName(AllianceGift other) =>
        (PackId, PlayerName) = (other.PackId, other.PlayerName);

    /// <summary>
    /// Later kinds overwrite earlier ones: gold replaces points, and points replace an item's
    /// title. RewardItem stays set in either case.
    /// </summary>
    private void ReadReward(JsonNode? reward)
    {
        if (reward.GetValue("itemId") is { } itemId)
        {
            RewardItem = Game.Instance.Items.GetItem(itemId.AsText());
            Reward = RewardItem?.GetTitle() ?? "";
        }
        if (reward.GetValue("loyaltyPoints") is { } points)
            Reward = Localization.Get("AlliancePointsAmount", ("AMOUNT", Utils.FormatNumber(points.AsLong())));
        if (reward.GetValue("gold") is { } gold)
            Reward = Utils.FormatNumber(gold.AsLong());
    }
}
