/*
 * Shows the details of a tapped monster or fort and offers an attack or a rally on it. Enabling
 * the window picks the target; Describe then reads its MonsterSheet, fills the texts, picture and
 * reward list, and leaves the buttons to ShowActions. The march, rally and share actions use the
 * same _target, so they act on what was last picked.
 */
namespace tovo.UI;

/// <summary>The older popup of a monster or a monster fort.</summary>
public sealed partial class MonsterTileDetailsWindow : View
{
    private MarchTarget _target;
    private Label titleLabel = null!;
    private Label descriptionLabel = null!;
    private Label kingdomLabel = null!;
    private Label coordinatesLabel = null!;
    private Label monsterLevelNotReachedLabel = null!;
    private Label reccommendedTroopsLabel = null!;
    private Node recommendedTroopsContainer = null!;
    private Image _picture = null!;
    private ScrollView scrollView = null!;
    private Button attackButton = null!;
    private Button rallyButton = null!;

    private Node grid => scrollView.Content;

    public void ShowAttackSelectTroops() => MilitaryManager.OrderMarch(_target);

    public void OpenRally() => FortRally.Call(_target);

    public void CopyCoordinates() => CastleActions.Share(_target.Record);

    public void addRewardItem(string text, string spriteName) =>
        Node.With<UIMonsterReward>().In(grid).Set(text, spriteName);

    protected override void OnEnabled()
    {
        // With nothing tapped, the previous target stays.
        _target = MarchTarget.Tapped ?? _target;
        scrollView.ScrollToStart();
        KeepUpToDate(Describe);
    }

    private void Describe()
    {
        // Without a sheet, everything on display stays as it was last described.
        if (MonsterSheet.Of(_target.Record) is not { } sheet)
            return;
        (titleLabel.Text, _picture.SpriteName) = (sheet.Title, sheet.Picture);
        descriptionLabel.Text = sheet.Description;
        TileWidgets.ShowPlace(sheet.Record.GridPosition, kingdomLabel, coordinatesLabel);
        reccommendedTroopsLabel.Text = sheet.RecommendedTroops ?? "";
        monsterLevelNotReachedLabel.Text = sheet.LevelGate ?? "";
        ShowActions(sheet);
        // Rewards are added anew on each run, so the old ones must go first or they would be
        // listed twice.
        grid.DestroyChildren();
        sheet.Rewards.ForEach(reward => addRewardItem(reward.Title, reward.Sprite));
    }

    private void ShowActions(MonsterSheet sheet)
    {
        // Abroad, the gate is not shown: a monster there keeps a visible but disabled attack
        // button, while a gated one at home loses the button and shows the label.
        var isGated = sheet is { LevelGate: not null, IsAbroad: false };
        monsterLevelNotReachedLabel.SetActive(isGated);
        recommendedTroopsContainer.SetActive(sheet.IsFort);
        attackButton.SetActive(!sheet.IsFort && !isGated);
        rallyButton.SetActive(sheet.IsFort);
        attackButton.Interactable = rallyButton.Interactable = !sheet.IsAbroad;
    }
}
