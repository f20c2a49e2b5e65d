/*
 * Tells the player about an invited friend's castle level and lists the gold and items that came
 * with it.
 */
namespace tovo.Reports;

public sealed class InviteReportDetails : ReportModule
{
    private readonly Label infoLabel = Prose().Plain();
    private readonly ReportTable grid = ReportTable.Create();

    public void Show(InviteReport report)
    {
        var game = Game.Instance;
        // The player may be on either side: as the sender he reads the receiver's name, otherwise
        // the sender's.
        var (term, friend) =
            report.SenderUserId == game.User.Id
                ? ("InvitedFriendJoinReportBody", report.ReceiverUserName)
                : ("InvitedFriendJoinReportBodyReffered", report.SenderUserName);
        // Gold in this sentence is worked out from the castle level, while the row below uses the
        // report's own amount.
        infoLabel.Text = Localization.Get(
            term,
            ("FRIEND_NAME", friend),
            ("GOLD_AMOUNT", Utils.FormatNumber(game.GetReferalGoldForLevel((uint)report.CastleLevel)))
        );
        grid.Clear();
        grid.Heading.Text =
            report.RewardItems != null
                ? Localization.Get("CastleRewardsTitle", ("LEVEL", report.CastleLevel))
                : Localization.Get("Rewards");
        grid.AddRow(Localization.Get("Gold"), Utils.FormatNumber(report.GoldAmount), "gold_l");
        grid.AddItems(report.RewardItems);
    }

    protected override Node Build() => Sheet(Scene("invite_friends"), Theme.Well(infoLabel), grid);
}
