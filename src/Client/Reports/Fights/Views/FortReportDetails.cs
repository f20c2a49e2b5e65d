/*
 * Shows how a rally on a fort went, on the page that HuntReportModule lays out. Show fills in the
 * foe, the message and the army's figures for any result. Loot and experience follow only after a
 * win, and only if the player's own entry is found among the attackers.
 */
namespace tovo.Reports;

public sealed class FortReportDetails : HuntReportModule
{
    // As with a battle in the kingdom, the members' figures are not on offer.
    private readonly Button battleDetailsButton = Theme.Button("RallyBattleDetails", tone: Tone.Blue).Hidden();

    public void Show(FortReport report)
    {
        var position = report.BattleCoordinates.AsGridPosition();
        // The converted position is for the printed text alone; ShowFoe gets the unconverted one,
        // since it converts it for the link itself.
        var shown = KingdomsHandler.GetDisplayGridPosition(position);
        battleDetailsButton.Clicked.Set(() =>
            GameManager.Instance.uiScripts.rallyMembersInformationOverlay.DisplayRallyFortDetails(report)
        );
        ShowFoe(
            Localization.Get(
                "FortLevelTitlePopUp",
                ("FORT", SpecialEventHandler.GetMonsterFortName(GameManager.Instance.SpecialEventType)),
                ("LEVEL", report.FortLevel)
            ),
            SpecialEventHandler.GetReportSpriteName(report.EventType, "BanditsOutpost"),
            $"X: {shown.X}  Y: {shown.Y}",
            position
        );
        messageBody.Text = Localization.Get(
            report.IsWinner ? "MonsterRallyReportVictoryMessageDynamic" : "MonsterRallyReportDefeatMessageDynamic",
            ("MONSTER_FORT", SpecialEventHandler.GetMonsterFortName(report.EventType))
        );
        ShowArmy(
            report.PowerLost,
            report.InitialTroopsAmount,
            report.TroopsInjuredAmount,
            report.TroopsKilledAmount,
            report.TroopsRemaining
        );
        if (!report.IsWinner || report.AttackerMembers.Own() is not { } own)
            return;
        foreach (var reward in own.LootItems)
            lootHolder.AddLoot(reward.ItemId, reward.ItemAmount);
        // The bonus is a multiple of what was earned, added on top: 200 points with a bonus of 1
        // give 400. With nothing earned there is no line at all.
        if (own.XpEarned != 0)
            AddExperience(own.XpEarned + own.XpBonus * own.XpEarned);
    }

    protected override Node Build() => Page().With(battleDetailsButton);
}
