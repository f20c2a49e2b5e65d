/*
 * Shows one report as a row that ReportList reuses while scrolling. Build makes the widgets once
 * and has to run before Show, which then fills them: texts from Headline, the status from
 * ReportTexts and the picture from IconOf. Since the row may have held another report, Show has to
 * rewrite whatever depends on the report, in both directions.
 */
namespace tovo.Reports;

/// <summary>A report's row in a list. It may be given another report at any time.</summary>
public sealed class UIReportMessage : UIInboxMessage
{
    private Node _statusPlate = null!;

    public Label attackStatus { get; } = Theme.Strong().FontSize(28).OneLine();

    /// <summary>
    /// Null until the first Show. ReportList reads it at the moment of a click, so a reused row
    /// opens the report that it shows now.
    /// </summary>
    public Report Report { get; private set; } = null!;

    public void Show(Report report)
    {
        Report = report;
        var (subjectText, bodyText) = Headline.Of(report);
        Node.Name = $"report_{report.Timestamp}";
        // Both branches are needed, since a reused row may still look read or unread from its last
        // report.
        if (report.IsRead)
            SetReadState();
        else
            SetUnreadState();
        SetMessageData(subjectText, bodyText, report.Timestamp, report);
        // The selection is kept by report id in the message list, not in the row, so the tick is
        // restored from there whenever the row changes its report.
        toggle.SetSilently(
            GameManager.Instance.uiScripts.MessageListOf(inboxType).selectedMessages.Contains(report.Id)
        );
        picture.SpriteName = IconOf(report);
        attackStatus.Text = ReportTexts.StatusOf(report);
        // Without a status the plate is hidden, or its dark background would show with nothing on
        // it.
        _statusPlate.SetActive(attackStatus.Text.Length > 0);
    }

    protected override Node Build()
    {
        // Over the texts, not among them: faded with a row that has been read, it would be hard to make out.
        _statusPlate = Ui.Stack(attackStatus)
            .Pad(18, 2)
            .Background(ReportModule.NearBlack, 20)
            .OnDark()
            .Anchor(Align.BottomLeft, 156, 18);
        // Sets the picture in passing, so that Show can change its sprite.
        return Row(picture = Theme.Icon(size: 112), beside: null, toggle).With(_statusPlate);
    }

    /// <summary>
    /// The order of the first arms matters: a rally that the player defends against gets
    /// rally_icon, not the shield, and attack_icon is left for battles that are neither. Kinds
    /// without an arm get the scroll.
    /// </summary>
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
            UncollectedReport rest => UncollectedReportDetails.IconOf(rest),
            EventPrizeReport or ArenaClosedReport => "icon_trophy",
            AllianceEventPrizeReport => "icon_alliance",
            AllianceGiftLevelReport => "alliance_gift",
            AllianceResearchDonationsReport or UnlockedAllianceResearchReport => "research_icon",
            ShopEventRewardReport or ShopEventExchangeReport => "event_stall",
            MiniWonderFirstOccupationRewardsReport => "emblem_wonder",
            ShieldExpirationReport => "peaceShield",
            SupplyExpirationReport supply => UIHeroSupplies.GetIconSupplySprite(supply.SupplyId),
            StaminaRefundReport => "stamina",
            KingdomPassExpiredRaport => "icon_castle",
            _ => "icon_scroll",
        };
}
