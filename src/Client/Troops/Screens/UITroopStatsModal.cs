/*
 * Shows the details of a single troop in a modal. SetTroop stores the troop and draws nothing, so
 * it has to be called before the view is enabled. OnEnabled then registers a refresh that passes
 * the stored troop to LoadData, and OnDisabled removes the bonus rows.
 */
namespace tovo.Troops;

/// <summary>One troop's figures and bonuses, over the training or the healing menu.</summary>
public sealed partial class UITroopStatsModal : View
{
    private Troop? selectedTroop;
    private Label troopNameLabel = null!;
    private Label troopTypeLabel = null!;
    private Label troopStrongAgainstLabel = null!;
    private Label troopWeakAgainstLabel = null!;
    private Label ownedTroopsLabel = null!;
    private Label upkeedTroopLabel = null!;
    private Label powerTroopLabel = null!;
    private Label loadTroopLabel = null!;
    private Image troopIcon = null!;
    private TroopRatings _stars = null!;
    private ScrollView bonusesScroll = null!;

    private Node bonusesGrid => bonusesScroll.Content;

    public void SetTroop(Troop troop) => selectedTroop = troop;

    protected override void OnEnabled()
    {
        bonusesScroll.ScrollToStart();
        KeepUpToDate(() =>
        {
            // Without a troop the refresh does nothing, and the labels keep what they had.
            if (selectedTroop != null)
                LoadData(selectedTroop);
        });
    }

    protected override void OnDisabled() => bonusesGrid.DestroyChildren();

    /// <summary>
    /// Wraps the value in bold tags before it goes into the localized sentence, so the number
    /// stands out from its term.
    /// </summary>
    private static string Figure(string term, object value) => Localization.Fact(term, $"[b]{value}[/b]");

    private void LoadData(Troop troop)
    {
        troopNameLabel.Text = troop.Name;
        troopTypeLabel.Text = Localization.Fact("TroopsType", troop.TypeName);
        troopIcon.SpriteName = troop.SpriteName;
        troopStrongAgainstLabel.Text = Localization.Fact("TroopsStrongPoints", troop.StrongAgainst());
        troopWeakAgainstLabel.Text = Localization.Fact("TroopsWeakPoints", troop.WeakAgainst());
        ownedTroopsLabel.Text = Figure("TroopsOwned", Utils.FormatNumber(troop.CalculateTotalTroops()));
        upkeedTroopLabel.Text = Figure("Upkeep", troop.Upkeep);
        powerTroopLabel.Text = Figure("Power", troop.Power);
        loadTroopLabel.Text = Figure("TroopLoadStat", troop.Load);
        _stars.Show(troop);

        // LoadData can run repeatedly while the dialog is open, so the old rows go first;
        // otherwise the bonuses would pile up.
        bonusesGrid.DestroyChildren();
        foreach (var (heading, bonuses) in troop.BonusLists())
            bonusesGrid.With(Theme.Section(heading)).With(UITroopBonusItem.Rows(bonuses));
    }

    private void Close() => UIModal.Instance.Hide(Node);
}
