/*
 * Fills the card of one side in a battle report. Show sets the colour, name, place and power, then
 * leaves the army to ShowTroops and the hero or commander to ShowLeader. Each call writes every
 * figure again and switches the optional rows both on and off, so a card can take another report
 * without keeping anything of the last. Whether the battle was in a kingdom decides which troop
 * rows appear and whether a commander counts.
 */
namespace tovo.Reports;

/// <summary>The attacker's or the defender's column of a battle report.</summary>
public sealed partial class BattlePartyDetails(string roleTerm, string roleIcon) : ReportModule
{
    private Label name = null!;
    private Label coordinates = null!;
    private UIModalCoordonatesButton coordinatesButton = null!;
    private Label power = null!;
    private Label armyLabel = null!;
    private Label totalTroops = null!;
    private Label troopsLost = null!;
    private Label troopsKilled = null!;
    private Label troopsWounded = null!;
    private Label troopsSlightlyWounded = null!;
    private Label troopsPrisoniers = null!;
    private Label troopsSurvived = null!;
    private Node troopsWoundedHolder = null!;
    private Node troopsSlightlyWoundedHolder = null!;
    private Node troopsPrisoniersHolder = null!;
    private Label heroHeaderLabel = null!;
    private Label heroNameLabel = null!;
    private Label heroLevelLabel = null!;
    private Label heroXPLabel = null!;
    private Node heroDetailsHolder = null!;
    private Node _card = null!;

    /// <summary>
    /// Returns the module and not its node, so that the caller can go on to Show.
    /// </summary>
    public static BattlePartyDetails Create(string roleTerm, string roleIcon) =>
        new Node(roleTerm).Add(new BattlePartyDetails(roleTerm, roleIcon));

    /// <param name="title">In place of the party's name.</param>
    public void Show(BattleParty party, bool isOwn, bool inKingdom, string? title = null)
    {
        var home = party.Coordinates.AsGridPosition();
        _card.Background(isOwn ? "frame_card_blue" : "frame_card_red");
        name.Text = title ?? party.FullName;
        coordinates.Text = ReportTexts.WithPlace(
            Localization.Caption(Localization.Get("KingdomCoord")),
            ReportTexts.Place(home, inKingdom)
        );
        // Uses the same position as the text above, so that the link leads to the place it names.
        coordinatesButton.SetCoordinates(Displayed(home));
        // PowerLost is a positive amount, so the minus is put in front here, and left out at 0 to
        // avoid "-0".
        power.Text = Localization.Fact(
            "Power",
            $"{(party.PowerLost > 0 ? "-" : "")}{Utils.FormatNumberKilo(party.PowerLost)}"
        );
        (armyLabel.Term, heroHeaderLabel.Term) = isOwn ? ("YourArmy", "YourLord") : ("EnemyArmy", "EnemyLord");
        ShowTroops(party, inKingdom);
        ShowLeader(party, inKingdom);
    }

    private void ShowTroops(BattleParty party, bool inKingdom)
    {
        totalTroops.Text = Utils.FormatNumber(party.InitialTroopsAmount);
        troopsLost.Text = Utils.FormatNumber(party.TroopsLostAmount);
        troopsKilled.Text = Utils.FormatNumber(party.TroopsKilledAmount);
        troopsWounded.Text = Utils.FormatNumber(party.TroopsWoundedAmount);
        // NotReported is -1 and would appear as such; in a kingdom the row shows even then, and
        // reads 0.
        troopsSlightlyWounded.Text = Utils.FormatNumber(Math.Max(0, party.TroopsSlightlyWoundedAmount));
        troopsPrisoniers.Text = Utils.FormatNumber(party.TroopsPrisonersAmount);
        troopsSurvived.Text = Utils.FormatNumber(party.TroopsSurvived);
        // Exactly one of these two rows shows: the wounded in a kingdom, the prisoners outside
        // one.
        troopsWoundedHolder.SetActive(inKingdom);
        troopsPrisoniersHolder.SetActive(!inKingdom);
        // Outside a kingdom the row needs a reported count, and a reported 0 is enough.
        troopsSlightlyWoundedHolder.SetActive(
            inKingdom || party.TroopsSlightlyWoundedAmount != BattleParty.NotReported
        );
    }

    private void ShowLeader(BattleParty party, bool inKingdom)
    {
        // Looked up only in a kingdom, so elsewhere a side with a commander but no hero is shown
        // as having no lord.
        var commander =
            inKingdom && party.HasCommander ? Game.Instance.CommandersHandler.GetCommander(party.CommanderId) : null;
        // A hero goes by the player's name, a commander by his own, and "NoLord" stands in when
        // neither is found.
        heroNameLabel.Text = party.HasHero
            ? Localization.Get("LordName", ("NAME", party.Name))
            : commander?.Name ?? Localization.Get("NoLord");
        heroLevelLabel.Text = $"{(party.HasHero ? party.HeroLevel : party.CommanderLevel)}";
        heroXPLabel.Text = Utils.FormatNumber(party.LeaderXp);
        // Level and experience are written above in any case, so without a leader they have to be
        // hidden here.
        heroDetailsHolder.SetActive(party.HasHero || commander != null);
    }
}
