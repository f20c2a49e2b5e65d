namespace tovo.Reports;

/// <summary>A report's row in a list. Its name sorts by the report's time.</summary>
public sealed class UIReportMessage : UIInboxMessage
{
    private Node _statusPlate = null!;

    public Label attackStatus { get; } = Theme.Strong().FontSize(28).OneLine();

    public static UIReportMessage Create(Report report, GameType inboxType)
    {
        var (row, (subject, body)) = (Node.With<UIReportMessage>($"report_{report.Timestamp}"), Headline.Of(report));
        row.inboxType = inboxType;
        if (report.IsRead)
            row.SetReadState();
        else
            row.SetUnreadState();
        row.SetMessageData(subject, body, report.Timestamp, report);
        row.picture.SpriteName = IconOf(report);
        row.attackStatus.Text = ReportTexts.StatusOf(report);
        row._statusPlate.SetActive(row.attackStatus.Text.Length > 0);
        return row;
    }

    protected override Node Build()
    {
        var row = Row(picture = Theme.Icon(size: 112), beside: null, toggle);
        _statusPlate = Ui.Stack(attackStatus).Pad(18, 2).Background(ReportModule.NearBlack, 20).In(sender.Node.Parent!);
        _statusPlate.MoveToBack();
        return row;
    }

    private static string IconOf(Report report) =>
        report switch
        {
            BattleReport { IsRallyReport: true } or FortReport => "rally_icon",
            BattleReport { IsDefending: true } => "icon_shield",
            BattleReport => "attack_icon",
            MonsterReport => "emblem_monster",
            ScoutReport => "scout_icon",
            GatherReport => "gather_icon",
            TradeReport => "tile_caravan",
            KingTaxReport => "icon_crown",
            InviteReport => "icon_friend",
            EventPrizeReport or ArenaClosedReport => "icon_trophy",
            AllianceEventPrizeReport => "icon_alliance",
            AllianceGiftLevelReport => "alliance_gift",
            AllianceResearchDonationsReport or UnlockedAllianceResearchReport => "research_icon",
            ShopEventRewardReport or ShopEventExchangeReport => "event_stall",
            MiniWonderFirstOccupationRewardsReport => "emblem_wonder",
            ShieldExpirationReport => "peaceShield",
            SupplyExpirationReport supply => UIHeroSupplies.GetIconSupplySprite(supply.SupplyId),
            StaminaRefundReport => "stamina",
            KingdomPassExpiredRaport => "kingdomPassBooster",
            _ => "icon_scroll",
        };
}
