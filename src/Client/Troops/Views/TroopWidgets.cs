namespace tovo.Troops;

/// <summary>Pieces of layout that several troop screens have.</summary>
public static class TroopWidgets
{
    private static readonly string[] Emblems =
    [
        "",
        "emblem_infantry",
        "emblem_ranged",
        "emblem_cavalry",
        "emblem_siege",
    ];

    public static string Emblem(int type) => Emblems.EntryOrEmpty(type);

    /// <summary>A troop standing in the drill yard, under its name.</summary>
    public static Node Yard(out Image figure, out Label name) =>
        Ui.Stack(
                Ui.Stack(Ui.Image("troop_yard").Cropped()).Cover(8).Clip(18),
                Ui.Stack(figure = Ui.Image().Cover()).Margin(left: 40, top: 104, right: 40, bottom: 56),
                Theme.Ribbon(name = Theme.Title().FontSize(44), Tone.Blue).Width(680).Anchor(Align.Top, 0, 4)
            )
            .Background("frame_oak");

    /// <summary>A troop in a square frame.</summary>
    public static Node Picture(out Image figure, float size) =>
        Ui.Stack(figure = Ui.Image().Cover(size * 0.06f)).Background("slot_plain").Size(size);

    /// <summary>For a troop's <see cref="Troop.TierBadge"/>, on the upper left corner of its parent.</summary>
    public static Image TierBadge() => Ui.Image().Size(64).Anchor(Align.TopLeft, -6, 8).Named("Tier");

    public static Node BedsBar(out ProgressBar bar) =>
        Ui.Row(
            Theme.SmallGap,
            Theme.Icon("heal_icon", 60),
            Theme.Strong("HospitalBeds"),
            bar = Theme.ProgressBar().Grow()
        );

    /// <summary>The bar turns red when there are more troops than beds.</summary>
    public static void ShowBeds(this ProgressBar bar, uint troops, uint beds)
    {
        bar.Value = Math.Min(1, (float)troops / Math.Max(1, beds));
        bar.Text = $"{Utils.FormatNumber(troops)}/{Utils.FormatNumber(beds)}";
        bar.Fill.SpriteName = troops > beds ? "bar_red" : "bar_green";
    }

    public static Node NobodyWounded() =>
        Ui.Column(
                Theme.SmallGap,
                Ui.Stack(
                    Ui.Image("muster_green").Size(900, 240).Anchor(Align.Bottom, 0, -86),
                    Ui.Row(
                        -60,
                        Theme.Icon("troop_tier_2_1", 280),
                        Theme.Icon("troop_tier_1_1", 340),
                        Theme.Icon("troop_tier_1_2", 280)
                    )
                ),
                Ui.Space(70),
                Theme.Heading("NoTroopsToHeal").Centered()
            )
            .AlignChildren(Align.Center)
            .Grow();
}
