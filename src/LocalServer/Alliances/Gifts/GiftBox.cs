namespace Zund.LocalServer.Alliances;

/// <summary>A human's alliance gifts, oldest first.</summary>
public sealed class GiftBox
{
    public int LastId { get; set; }
    public List<AllianceGift> Gifts { get; init; } = [];
}
