namespace tovo.UI;

/// <summary>What both kinds of toast look like: an icon beside a title and whatever follows it.</summary>
internal static class ToastFrame
{
    /// <summary>Leaves the buttons at the HUD's sides in sight.</summary>
    private const float SideRoom = 196;

    public static Node Build(out Image icon, out Label title, Node body, Action onTap) =>
        Theme
            .Tooltip(
                Ui.Row(
                    20,
                    icon = Ui.Image().Size(96),
                    Ui.Column(2, title = Theme.Heading().FontSize(36).Balanced(), body).Grow()
                )
            )
            .Named("Toast")
            .Width(Screen.PageWidth - 2 * SideRoom)
            .IgnoresInput()
            .Do(frame => frame.Add(new TapWatcher(onTap)));

    /// <summary>Notices a tap on the toast and still lets it reach whatever lies beneath.</summary>
    private sealed class TapWatcher(Action tapped) : Component
    {
        protected override void OnUpdate()
        {
            if (Pointer.WentDown && Node.Widget.ScreenRect.Contains(Pointer.Position))
                tapped();
        }
    }
}
