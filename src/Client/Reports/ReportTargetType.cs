/*
 * Lists what a battle or a scout can be aimed at; the member names are matched as text with the
 * report's targetType, so renaming one breaks that match.
 */
namespace tovo.Reports;

public enum ReportTargetType
{
    Gathering,
    Wonder,
    Player,
    Fort,
}
