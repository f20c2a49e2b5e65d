using static Zund.Engine.Localization;

namespace tovo.Reports;

public sealed class InviteReportDetails : ReportModule
{
    private readonly Label infoLabel = Prose().Plain();
    private readonly ReportTable grid = ReportTable.Create();

    public void Show(InviteReport report)
    {
        var game = Game.Instance;
        var (term, friend) = report.SenderUserId == game.User.Id
            ? ("InvitedFriendJoinReportBody", report.ReceiverUserName)
            : ("InvitedFriendJoinReportBodyReffered", report.SenderUserName);
        infoLabel.Text = Get(term, ("FRIEND_NAME", friend), ("GOLD_AMOUNT", Utils.FormatNumber(game.GetReferalGoldForLevel((uint)report.CastleLevel))));
        grid.Clear();
        grid.Heading.Text = report.RewardItems != null ? Get("CastleRewardsTitle", ("LEVEL", report.CastleLevel)) : Get("Rewards");
        grid.AddRow(Get("Gold"), Utils.FormatNumber(report.GoldAmount), "gold_l");
        grid.AddItems(report.RewardItems);
    }

    protected override Node Build() => Sheet(Scene("invite_friends"), Theme.Well(infoLabel), grid);
}
