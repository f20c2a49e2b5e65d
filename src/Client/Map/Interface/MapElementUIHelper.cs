namespace tovo.UI;

/// <summary>Holds and pools the marks that stand on the screen over objects of the map.</summary>
public sealed partial class MapElementUIHelper : Component
{
    public Node objPoolRoot { get; } = new("Pool") { Active = false };

    /// <summary>Whether the end of a fight of the player's is being told.</summary>
    public bool ShowsOutcome => Node.ActiveInHierarchy && Node.GetInChildren<MapBattleOutcome>() != null;

    /// <param name="plate">Of the side that was hurt, which shows one number at a time.</param>
    public void OnDamage(int dmg, Vector3 worldPos, UIMapElementBattlePlate? plate)
    {
        if (IsActiveAndEnabled)
            Take<MapBattleDamageText>(about: plate).Show(dmg, worldPos, plate);
    }

    /// <summary>The mark of other people's fights.</summary>
    public void ShowDefeatedText(FightEnd end)
    {
        if (!IsActiveAndEnabled)
            return;
        var mark = Take<MapBattleDefeatedText>(about: end);
        mark.Show(end);
        HideUnder<MapBattleDamageText>(mark);
    }

    /// <summary>The mark of the player's own.</summary>
    public void ShowOutcome(FightEnd end, FightSpoils? spoils)
    {
        if (!IsActiveAndEnabled)
            return;
        // Until his report came, it was taken for somebody else's.
        Find<MapBattleDefeatedText>(end)?.SetActive(false);
        var mark = Take<MapBattleOutcome>(about: end);
        mark.Show(end, spoils);
        HideUnder<MapBattleOutcome>(mark);
    }

    protected override void OnAttached() => Node.IgnoresInput().AddChild(objPoolRoot);

    protected override void OnEnabled()
    {
        activeObjects.Clear();
        foreach (var mark in Node.Children.Where(child => child != objPoolRoot).ToList())
            PutAway(mark);
    }

    /// <summary>Older marks that a new one lies on can't be read any more.</summary>
    private void HideUnder<T>(MapBattleUIElement mark)
        where T : MapBattleUIElement
    {
        foreach (var older in Node.GetAllInChildren<T>())
            if (older != mark && older.Box.Overlaps(mark.Box))
                older.SetActive(false);
    }

    private T? Find<T>(object? about)
        where T : MapBattleUIElement =>
        Node.GetAllInChildren<T>().FirstOrDefault(mark => about != null && mark.About == about);

    /// <summary>The mark that tells of something already, or else a hidden one.</summary>
    private T Take<T>(object? about)
        where T : MapBattleUIElement, new()
    {
        var mark = Find<T>(about) ?? Take<T>();
        mark.About = about;
        return mark;
    }

    /// <summary>A hidden mark: one that has played out, one from the pool, or else a new one.</summary>
    private T Take<T>()
        where T : Component, new() =>
        Node.AddChild(
            Node.GetAllInChildren<T>(includeInactive: true)
                .FirstOrDefault(mark => !mark.Node.Active && mark.GetType() == typeof(T))
                ?? Node.With<T>().Anchor(Align.Center).Hidden()
        );

    private void PutAway(Node mark)
    {
        mark.SetActive(false);
        mark.SetParent(objPoolRoot);
    }
}
