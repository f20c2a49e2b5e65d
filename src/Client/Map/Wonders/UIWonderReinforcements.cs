/*
 * Shows the garrison of the tapped wonder and lets the player add to it. OnEnabled asks the server
 * for the garrison, and Fill redraws everything from the reply. Signals about marches and wonders
 * repeat the request while the window is open, so Fill must be able to run any number of times.
 */
namespace tovo.UI;

/// <summary>The troops that stand in a wonder of the player's alliance.</summary>
public sealed class UIWonderReinforcements : View
{
    private ProgressBar progressBar = null!;
    private Image _picture = null!;
    private Button reinforceButton = null!;
    private Node noReinforcementsHolder = null!;
    private ScrollView reinforcementsTableHolder = null!;
    private MarchTarget _target;

    public void Reinforce() => CastleActions.Reinforce(_target);

    protected override Node Build() =>
        Theme.Window(
            "WonderGarrison",
            Theme.Banner("building_meadow", height: 380).With(_picture = Ui.Image().Cover(14)),
            progressBar = Theme.ProgressBar(Tone.Blue),
            Ui.Stack(
                    reinforcementsTableHolder = Theme.List(),
                    noReinforcementsHolder = Theme.Empty("WonderNoGarrison", "reinforce_icon").Hidden()
                )
                .Grow(),
            Theme.Footer(reinforceButton = Theme.Button("TileReinforce", Reinforce))
        );

    protected override void OnEnabled()
    {
        _target = MarchTarget.Tapped ?? _target;
        // Leaves before any subscription or request when the target is not a wonder.
        if (_target.Record is not WonderCacheResource wonder)
            return;
        _picture.SpriteName = Game.Instance.GetWonderDefinition(wonder.WonderType)?.GetSpriteName();
        reinforcementsTableHolder.ScrollToStart();
        // The player's own troops may arrive there or be called back, or others take it.
        WhileEnabled(GameManager.UpdateActiveMarchesViews.Subscribe(AskAgain));
        WhileEnabled(GameManager.WonderChanged.Subscribe(AskAgain));
        // Only this first request shows the loader; the repeated ones run without it, so they
        // don't interrupt the player.
        GameManager.Instance.GetWonderGarrison(wonder.GridPosition, Fill);

        void AskAgain() => GameManager.Instance.GetWonderGarrison(wonder.GridPosition, Fill, loader: false);
    }

    private void Fill(EmbassyBuildingDetails embassy)
    {
        var received = embassy.TotalReinforcementsReceived.Value;
        progressBar.Show(received, embassy.TroopCapacity);
        // Show has to come first: the text read back here is wrapped in the localized phrase.
        progressBar.Text = Localization.Fact("ReinforceCapacity", progressBar.Text);
        // Needs room as well as the player's own kingdom: with a capacity of 500, 499 troops leave
        // the button enabled and 500 disable it.
        reinforceButton.Interactable = received < embassy.TroopCapacity && TappedTile.IsInMyKingdom(_target.Position);
        noReinforcementsHolder.SetActive(received == 0);
        reinforcementsTableHolder.SetActive(received > 0);

        var grid = reinforcementsTableHolder.Content;
        grid.DestroyChildren();
        // One row for each troop type within each tier. The last argument is evaluated after
        // In(grid), so the count includes the new row: the first row gives 1 % 2 == 1, true, the
        // second false, which alternates the rows.
        foreach (var (tier, types) in embassy.ReinforcementsReceived.NumberedMembers())
        foreach (var (type, count) in types.NumberedMembers())
            Node.With<UITroopReinforcementListing>()
                .In(grid)
                .Set(tier, type, count.AsLong(), grid.Children.Count % 2 == 1);
    }
}
