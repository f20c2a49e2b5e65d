namespace tovo.Alliances;

/// <summary>Parts that several alliance screens share.</summary>
public static class AllianceWidgets
{
    public static Image Flag(float size) => Theme.Icon("emblem_standard", size).Named("Flag");

    /// <summary>What a building that serves only allies shows to a player who has none.</summary>
    public static Node FindOne(string term) =>
        Theme
            .Parchment(
                Theme.Icon("icon_alliance", 260),
                Theme.Body(term).Centered().Margin(60, 20),
                Theme.Button(
                    "MarketplaceFindAlliance",
                    GameManager.Instance.LaunchJoinAllianceOrAllianceWindow,
                    Tone.Blue
                )
            )
            .AlignChildren(Align.Center);

    /// <summary>A card with a picture over its caption, for a menu's grid.</summary>
    public static Button Tile(string icon, string term, Action onClick, Node? detail = null) =>
        Theme
            .Pressable(
                Theme
                    .Card(
                        Ui.Stack(
                            Theme.Icon("fx_glow", 170).Opacity(0.6f).Anchor(Align.Center),
                            Theme.Icon(icon, 116),
                            detail
                        ),
                        Theme.Strong(term).FontSize(30).OneLine().Centered()
                    )
                    .Pad(18, 16, 18, 24),
                onClick
            )
            .Named(term);

    /// <summary>A row that leads with a picture, and explains itself in a line.</summary>
    public static Node Explained(string icon, string term, float size, Node? end = null) =>
        Theme
            .CardRow(
                Theme.Icon(icon, size),
                Ui.Column(4, Theme.Heading(term), Theme.Body($"{term}Hint").FontSize(30)).Grow(),
                end
            )
            .Named(term);
}
