namespace tovo.Reports;

/// <summary>One kind's part of a report's page, and the pieces that such parts are made of.</summary>
public abstract class ReportModule : View
{
    public const string Treasury = "report_treasury";
    protected const string Desk = "report_desk";
    protected const float SceneHeight = 400;

    /// <summary>Dark enough for red figures as well as white words.</summary>
    public static Color NearBlack { get; } = Color.Hex(0x14100E);

    /// <summary>The picture that heads it grows into the room that a short report leaves.</summary>
    protected static Node Sheet(params Node?[] blocks) => Ui.Column(Theme.SmallGap, [.. blocks, Ui.Spacer()]);

    protected static Node Scene(string picture, Image? emblem = null, float height = SceneHeight) =>
        Theme.Banner(picture, height: height).With(emblem?.Anchor(Align.Center, 0, -4));

    protected static Image Emblem(string? sprite = null) => Theme.Icon(sprite, 240);

    /// <summary>A scene at the scribe's desk, and what he has to tell.</summary>
    protected static Node Notice(Image emblem, params Node?[] lines) =>
        Sheet(Scene(Desk, emblem, height: 620), Theme.Parchment(lines).Pad(48, 36, 48, 44));

    protected static Label Prose(string? term = null) => Theme.Body(term).FontSize(36).Centered().Balanced();

    /// <summary>A line for a dark panel, whose tap offers to copy a place or go there.</summary>
    protected static Node PlaceLink(Label line, out UIModalCoordonatesButton button) =>
        PlaceLink(line, out button, out _);

    protected static Node PlaceLink(Label line, out UIModalCoordonatesButton button, out Image pin)
    {
        pin = Theme.Icon("icon_pin", 48);
        var link = Theme.Pressable(Ui.Row(Theme.SmallGap, pin, line).AlignChildren(Align.Center).MinHeight(64)).Node;
        button = link.Add<UIModalCoordonatesButton>();
        return link.Named("Place");
    }

    protected static Vector3 Displayed(Vector2 position) =>
        KingdomsHandler.GetDisplayCoordinatesWithKingdomVector(position);

    /// <param name="tile">A place within a kingdom, and that kingdom's real id.</param>
    protected static Vector2 InWorld(Vector3 tile) =>
        KingdomsHandler.GetGridPositionFromRealKingdom((int)tile.X, (int)tile.Y, (int)tile.Z);
}
