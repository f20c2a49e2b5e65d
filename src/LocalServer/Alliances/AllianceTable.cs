/*
 * Holds the alliance settings, read from the "alliances" table once and shared by its readers
 * through Instance.
 */
namespace Zund.LocalServer.Alliances;

public sealed record AllianceTable(
    int FoundingCastleLevel,
    int FirstMembershipGold,
    int Seats,
    int LongestList,
    int InvitationHours,
    int Crowded,
    int MinAnswer,
    int MaxAnswer,
    int PrideLevels,
    int CourtedFromLevel,
    double[] PromotionHours,
    double GuestShare,
    double GuestHours
)
{
    public static AllianceTable Instance { get; } = Tables.Load<AllianceTable>("alliances");
}
