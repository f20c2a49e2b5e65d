namespace tovo.Quests;

/// <summary>The bar of the day's points with the five chests above it, as both quest screens show it.</summary>
internal static class ChestTrack
{
    public const float ChestSize = 140;

    public static int MostPoints => DailyTaskThreshold.DailyTasksThresholdValues[^1];

    /// <summary>Each chest stands over the place that the bar reaches with its points.</summary>
    public static Node Build(out ProgressBar bar, Func<int, Node> chest)
    {
        const float Overhang = ChestSize / 2;
        var stops = DailyTaskThreshold.DailyTasksThresholdValues.Select(points =>
            Ui.Stack(
                    Ui.Column(46, chest(points), Theme.Strong(text: $"{points}").FontSize(28).OnDark().Centered())
                        .Width(ChestSize)
                        .Anchor(Align.Right, Overhang)
                )
                .Grow()
        );
        return Ui.Stack(
                bar = Theme.ProgressBar(Tone.Gold, 36).Align(Align.Bottom).FillWidth().Margin(bottom: 44),
                Ui.Row().With(stops).EqualHeights()
            )
            .Height(ChestSize + 86)
            .Margin(right: Overhang);
    }

    public static Node Chest(out Image picture, out Image glow) =>
        Ui.Stack(glow = Theme.Rays(ChestSize * 1.5f).IgnoresInput().Hidden(), picture = Theme.Icon(size: ChestSize))
            .Size(ChestSize);
}
