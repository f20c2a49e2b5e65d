namespace tovo.UI;

/// <summary>What both kinds of toast look like: an icon beside a title and whatever follows it.</summary>
internal static class ToastFrame
{
    public static readonly TextStyle Text = new() { Size = 32, Color = Color.Hex(0xF3E6C8) };

    private static readonly TextStyle Title = new()
    {
        Typeface = Typeface.Serif,
        Bold = true,
        Size = 38,
        Color = Color.Hex(0xE8B23A),
    };

    public static Node Build(out Image icon, out Label title, Node body, Action onTap) =>
        Ui.Row(24, icon = Ui.Image().Size(120), Ui.Column(6, title = Ui.Label("", Title), body).Grow())
            .Named("Toast")
            .Pad(32, 24)
            .Width(Screen.Width - 60)
            .Background("frame_slate")
            .OnTap(onTap);
}
