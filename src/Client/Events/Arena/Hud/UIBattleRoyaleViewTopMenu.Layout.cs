/*
 * Builds the top menu's nodes and fills the fields that its methods write to later, so Build must
 * have run before any of them. Where a node is put decides what full-screen mode does to it:
 * mainUI and backgroundHolder fade out, while the full-screen button, the cards, the lava warning
 * and the coordinates stay.
 */
namespace tovo.Events;

public sealed partial class UIBattleRoyaleViewTopMenu
{
    private Node backgroundHolder = null!;
    private Image fullscreenButtonSprite = null!;
    private UICoordinatesNotification coordinatesNotification = null!;
    private Label currentNumberOfPlayersLabel = null!;
    private Label nextLavaOverflowLabel = null!;
    private Label gameTimeLabel = null!;
    private Image fillSprite = null!;
    private Node warningHolder = null!;
    private Label _warningLabel = null!;

    protected override Node Build()
    {
        // Kept out of backgroundHolder, since it would otherwise fade with the rest and leave no
        // button to bring the HUD back.
        var fullScreen = Theme
            .HudButton("fullscreen_on_button", null, ToggleFullScreenMode, Tone.Blue)
            .Named("Arena Full Screen");
        // The picture is found by its node's name, and kept so that ShowInterface can swap its
        // sprite. A button without a child called "Icon" would fail here.
        fullscreenButtonSprite = fullScreen.Face.Find("Icon")!.Require<Image>();
        var castle = Theme.HudButton("icon_castle", null, CenterOnCastle, Tone.Blue).Named("Arena Castle");
        // Starts hidden; ToggleWarning sets its text and shows it.
        warningHolder = TileWidgets.Warning("tile_lava", _warningLabel = Theme.Strong()).Hidden();
        return Ui.Stack(
            mainUI,
            backgroundHolder = Ui.Stack(Bar(), castle.Anchor(Align.BottomLeft, 24, 330)),
            fullScreen.Anchor(Align.BottomLeft, 24, 196),
            Ui.Column(Theme.SmallGap, Node.With<ArenaQuickReports>(), warningHolder)
                .Width(740)
                .Anchor(Align.Bottom, 0, 550),
            coordinatesNotification = Node.With<UICoordinatesNotification>().Anchor(Align.Center, 0, 280).Hidden()
        );
    }

    /// <summary>
    /// Both arrangements set a background and a maximum width, so that each one replaces what the
    /// other has set.
    /// </summary>
    private Node Bar() =>
        Ui.Column(
                4,
                Ui.Row(
                        Theme.SmallGap,
                        Figure(Theme.Icon("icon_members", 84), "ArenaHudPlayers", out currentNumberOfPlayersLabel)
                            .Grow(),
                        Figure(Ring(), "ArenaHudLava", out nextLavaOverflowLabel).Grow(1.1f),
                        Figure(Theme.Icon("icon_clock", 84), "ArenaHudTime", out gameTimeLabel).Grow(),
                        Theme.IconButton("arena_exit", ExitArena, Tone.Red, 104).Named("Arena Exit")
                    )
                    .Height(156)
                    .Pad(24, 0, 20, 20)
                    .Arranged(bar => bar.Background("hud_top_bar"), bar => bar.Background("hud_top_board")),
                Node.With<UIBattleRoyaleTroopsInfo>()
            )
            .Anchor(Align.Top)
            .FillWidth()
            .Arranged(hud => hud.MaxWidth(float.PositiveInfinity), hud => hud.MaxWidth(Screen.PageWidth));

    /// <summary>
    /// The coloured ring has the same sprite and size as the dark one under it, so filling it
    /// covers that one bit by bit. It starts at 0, and UpdateLabels sets its amount and colour.
    /// </summary>
    private Node Ring() =>
        Ui.Stack(
                Theme.Icon("arena_ring", 112).Tint(Palette.Outline),
                fillSprite = Theme.Icon("arena_ring", 112).Filled(0, FillDirection.Clockwise),
                Theme.Icon("tile_lava", 68)
            )
            .Size(112);

    /// <summary>
    /// The caption is fixed by its term, while the label for the value starts blank and is handed
    /// out for UpdateLabels to fill.
    /// </summary>
    private static Node Figure(Node icon, string term, out Label value) =>
        Ui.Row(
            Theme.SmallGap,
            icon,
            Ui.Column(
                    -4,
                    Theme.Outlined(term).FontSize(28).Tint(Palette.BrightGold).OneLine(),
                    value = Theme.Outlined().FontSize(44).OneLine()
                )
                .Grow()
        );
}
