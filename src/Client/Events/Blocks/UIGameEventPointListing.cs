/*
 * Lists the ways to score in an event, one row for each requirement. Fill clears the grid and
 * creates the rows, and Set has Describe turn the action's key into a sentence and puts the points
 * beside it.
 */
namespace tovo.Events;

/// <summary>One way to score, and what it earns.</summary>
public sealed class UIGameEventPointListing(int index) : View
{
    private Label pointEventTitle = null!;
    private Label pointsNeeded = null!;

    /// <summary>Replaces the grid's rows by those of an event.</summary>
    public static void Fill(Node grid, GameEvent shown)
    {
        // The old rows go first, or those of the former event would stay above the new ones.
        grid.DestroyChildren();
        foreach (var (index, (action, points)) in shown.Requirements.Index())
        {
            var row = new Node("Row").Add(new UIGameEventPointListing(index)).In(grid);
            row.Set(action, points, shown.IsKvkKillEvent, shown.Type, shown.SpecialEventType);
        }
    }

    public static string Describe(
        string action,
        int points,
        bool isKvkKillEvent,
        string eventType,
        SpecialEventType season
    )
    {
        // The keys below are matched with a capital first letter, so the action is brought into
        // that form.
        var key = Utils.UppercaseFirst(action);
        if (key.Contains("DefeatMonster"))
            return OfPrey("DefeatMonsterLvl", "MONSTER", SpecialEventHandler.GetMonsterName(season));
        if (key.Contains("RallyMonster"))
            return OfPrey("RallyMonsterLvl", "MONSTER_FORT", SpecialEventHandler.GetMonsterFortName(season));
        var prefix = isKvkKillEvent ? "KvkEvent" : "Event";
        // Only event types with a special suffix use the season's wording, and the others get the
        // plain term.
        var suffix = SpecialEventHandler.HasSpecialSuffix(eventType) ? season : SpecialEventType.None;
        var text = key.Contains("Gather")
            ? SpecialEventHandler.GetDynamicTermTranslation(prefix, key, suffix)
            : SpecialEventHandler.GetTermTranslation(prefix, key, suffix);
        // The sentence speaks of a single unit, so the amount is 1 whatever the points are, or 0
        // if the action earns none.
        return text.Replace("{AMOUNT}", Utils.FormatNumber(points == 0 ? 0 : 1));

        // The level is what remains of the key without the deed: DefeatMonsterLvl5 gives the term
        // EventDefeatMonsterLvlDynamic and level 5.
        string OfPrey(string deed, string placeholder, string name) =>
            Localization.Get($"Event{deed}Dynamic", (placeholder, name), ("LEVEL", key.Replace(deed, "")));
    }

    public void Set(
        string pointEvent,
        int points,
        bool isKvkKillEvent,
        string eventType,
        SpecialEventType specialEventType
    )
    {
        pointEventTitle.Text = Describe(pointEvent, points, isKvkKillEvent, eventType, specialEventType);
        pointsNeeded.Text = Utils.FormatNumber(points);
        Node.Name = $"{points} points";
    }

    protected override Node Build() =>
        Theme.TableRow(
            index,
            pointEventTitle = Theme.Body().Grow(),
            pointsNeeded = Theme.Strong().Tint(Palette.Good).OneLine().TextAlign(Align.Right).Width(130),
            Theme.Icon("icon_star", 44).Margin(right: 12)
        );
}
