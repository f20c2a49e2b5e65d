/*
 * Lays out the construction window: an intro with the builder's portrait above two grids of
 * building cards, rural and urban. Entry also records each card in _entries with its type and
 * warning label, so they can be reached later.
 */
namespace tovo.Construction;

public sealed partial class UIConstructBuilding
{
    protected override Node Build() =>
        Theme.Window(
            "Build",
            Theme.Well(Ui.Row(Theme.Gap, Theme.Icon("builder_portrait", 130), windowTip = Theme.Body().Grow())),
            scrollView = Theme.List(
                ruralBuildings = Grid(RuralTypes).Named("Rural"),
                urbanBuildings = Grid(UrbanTypes).Named("Urban")
            )
        );

    /// <summary>
    /// The spread runs Entry once per type, which matters because each call adds to _entries.
    /// </summary>
    private Node Grid(int[] types) => Ui.Grid(2, Theme.Gap, [.. types.Select(Entry)]);

    private Node Entry(int type)
    {
        var warning = Theme.Caption().Tint(Palette.Danger).OneLine().Centered().Height(40);
        var entry = Theme
            .Card(
                BuildingPicture.Framed(out var picture, 300).Align(Align.Center),
                Theme.Heading().Worded(() => BuildingsTypes.names[type]).OneLine().Centered(),
                warning
            )
            .OnClick(() => Choose(type))
            .Named($"{(BuildingsTypes.BuildingsEnum)type}");
        // Cards show the building as it looks at level 1.
        picture.SpriteName = BuildingPicture.Of(type, level: 1);
        _entries.Add((type, entry, warning));
        return entry;
    }
}
