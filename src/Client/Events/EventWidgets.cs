namespace tovo.Events;

/// <summary>The layouts that several event screens share.</summary>
internal static class EventWidgets
{
    /// <summary>A card that leads somewhere: a picture, some lines and an arrow.</summary>
    public static Node Entrance(Image icon, params Node[] lines) =>
        Theme
            .CardRow(
                Ui.Stack(Theme.Icon("fx_glow", 210).Opacity(0.7f).Anchor(Align.Center), icon.Size(150)).Size(180, 170),
                Ui.Column(2, lines).Grow(),
                Theme.Icon("icon_next", 64)
            )
            .MinHeight(216);

    /// <summary>A rank, which <see cref="ShowRank"/> sets on a medal if it has earned one.</summary>
    public static Node Rank(out Label rank) =>
        Ui.Stack(rank = Theme.Strong().FontSize(36).OneLine().Shrink(0.6f).Centered()).Size(92).Named("Rank");

    public static void ShowRank(this Label label, string rank)
    {
        var medal = EventArt.MedalOf(rank);
        label.Text = rank;
        label.Node.Parent!.Background(
            medal ?? "frame_circle",
            medal == null ? Color.Hex(0xA67C3E, 0.18f) : Color.White
        );
    }

    public static Node WaysToScore(Node ways) =>
        Theme.Card(Theme.Section("HowToScorePoints"), ways, Theme.Caption("HowToScorePointsInTime").Centered());

    public static Node Line() => Ui.Box(Color.Hex(0xA67C3E, 0.3f)).Height(2);
}
