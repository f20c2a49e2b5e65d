/*
 * Shows two lists of rallies, one at a time, under tabs with counters. Build wires both tabs to
 * CheckTabNotifiers, and OnEnabled gives the same method to KeepUpToDate; it writes the counters
 * and shows the list of the chosen tab. The war tab alone decides which list that is: when it is
 * off, the defensive one is shown.
 */
namespace tovo.Construction;

/// <summary>The hall of war's details: a tab for the alliance's rallies and one for those against it.</summary>
public sealed class UIHallOfWarWindow : View
{
    private CounterBadge warRallyTabNotification = null!;
    private CounterBadge defenseRallyTabNotification = null!;
    private Node _warRallies = null!;
    private Node _defenseRallies = null!;

    public Toggle warRallyTab { get; private set; } = null!;
    public Toggle defenseRallyTab { get; private set; } = null!;

    /// <summary>
    /// Without an alliance both counters are 0, whatever the rally collections still hold.
    /// </summary>
    public void CheckTabNotifiers()
    {
        var game = Game.Instance;
        warRallyTabNotification.Count = game.User.IsInAlliance ? game.Rallies.Count : 0;
        defenseRallyTabNotification.Count = game.User.IsInAlliance ? game.DefensiveRallies.Count : 0;
        _warRallies.SetActive(warRallyTab.IsOn);
        _defenseRallies.SetActive(!warRallyTab.IsOn);
    }

    /// <summary>For who comes to see what goes on: where only one side rallies, its tab.</summary>
    public void ShowWhoRallies()
    {
        var (ours, theirs) = (Game.Instance.Rallies.Count, Game.Instance.DefensiveRallies.Count);
        // True when exactly one side has no rallies. With 3 and 0 the war tab is chosen, with 0
        // and 2 the defence tab; 0 and 0, or 3 and 2, leave the player's tab alone.
        if (ours == 0 != (theirs == 0))
            (ours > 0 ? warRallyTab : defenseRallyTab).IsOn = true;
    }

    protected override Node Build()
    {
        var tabs = new ToggleGroup();
        warRallyTab = Theme.Tab("HallOfWarWarTab", "rally_icon", tabs, CheckTabNotifiers);
        defenseRallyTab = Theme.Tab("HallOfWarDefenseTab", "icon_shield", tabs, CheckTabNotifiers);
        // Set silently because CheckTabNotifiers needs the badges and lists, which are still null
        // here and are created below.
        warRallyTab.SetSilently(true);
        return Ui.Column(
            Theme.Gap,
            Theme.TabBar(
                warRallyTab.With(warRallyTabNotification = Theme.Badge()),
                defenseRallyTab.With(defenseRallyTabNotification = Theme.Badge())
            ),
            Ui.Stack(
                    _warRallies = Node.With<UIOffensiveRallyView>(),
                    _defenseRallies = Node.With<UIDefensiveRallyView>().Hidden()
                )
                .Grow()
                .Named("Rallies")
        );
    }

    protected override void OnEnabled() => KeepUpToDate(CheckTabNotifiers);
}
