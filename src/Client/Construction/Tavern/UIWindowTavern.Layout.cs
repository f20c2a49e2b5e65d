/*
 * Lays out the tavern page and creates its two chest views. Each view is stored in _chests under
 * its kind, which is how the timers, key counts and openings find it later.
 */
using ChestKind = tovo.Construction.TavernState.ChestKind;

namespace tovo.Construction;

public sealed partial class UIWindowTavern
{
    protected override Node Build() =>
        Theme.DarkPage(
            Theme.Header(Theme.Title("TavernBuildingName"), Close),
            Theme.Banner("tavern_interior", Theme.Outlined("TavernWelcome"), 620),
            Ui.Row(Theme.Gap, Chest(ChestKind.Secret), Chest(ChestKind.Mystery)).EqualHeights().Grow(),
            Node.With<UIKnightSelectorTroopsMenu>()
        );

    /// <summary>
    /// The click carries the kind, but the end of the animation does not, since one chest at most
    /// is being opened at a time.
    /// </summary>
    private TavernChestView Chest(ChestKind kind) =>
        _chests[kind] = new Node($"{kind}")
            .Add(new TavernChestView(kind, () => OnOpenChestClick(kind), OnChestOpenAnimationFinished))
            .Grow();
}
