namespace tovo.Construction;

/// <summary>The hall of war's details: a tab for the alliance's rallies and one for those against it.</summary>
public sealed class UIHallOfWarWindow : View
{
    private CounterBadge warRallyTabNotification = null!;
    private CounterBadge defenseRallyTabNotification = null!;
    private Node _noRallies = null!;

    public Toggle warRallyTab { get; private set; } = null!;
    public Toggle defenseRallyTab { get; private set; } = null!;

    public void CheckTabNotifiers()
    {
        var game = Game.Instance;
        warRallyTabNotification.Count = game.User.IsInAlliance ? game.Rallies.Count : 0;
        defenseRallyTabNotification.Count = game.User.IsInAlliance ? game.DefensiveRallies.Count : 0;
        // TODO(marches): list the selected tab's rallies
        _noRallies.SetActive((warRallyTab.IsOn ? warRallyTabNotification : defenseRallyTabNotification).Count == 0);
    }

    protected override Node Build()
    {
        var tabs = new ToggleGroup();
        warRallyTab = Theme.Tab("HallOfWarWarTab", "rally_icon", tabs, CheckTabNotifiers);
        defenseRallyTab = Theme.Tab("HallOfWarDefenseTab", "icon_shield", tabs, CheckTabNotifiers);
        warRallyTab.SetSilently(true);
        return Ui.Column(
            Theme.Gap,
            Theme.TabBar(
                warRallyTab.With(warRallyTabNotification = Theme.Badge()),
                defenseRallyTab.With(defenseRallyTabNotification = Theme.Badge())
            ),
            Ui.Stack(_noRallies = Theme.Empty("HallOfWarNoRallies", "rally_icon")).Grow().Named("Rallies")
        );
    }

    protected override void OnEnabled()
    {
        WhileEnabled(
            () => GameManager.UpdateRally += CheckTabNotifiers,
            () => GameManager.UpdateRally -= CheckTabNotifiers
        );
        CheckTabNotifiers();
    }
}
