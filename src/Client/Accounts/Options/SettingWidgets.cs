namespace tovo.Accounts;

/// <summary>What the settings' layouts share.</summary>
internal static class SettingWidgets
{
    /// <summary>A picture, the setting's name and its control.</summary>
    public static Node Row(string icon, string term, Node control) =>
        Theme.CardRow(Theme.Icon(icon, 96), Theme.Heading(term).OneLine().Grow(), control);

    /// <summary>A switch whose owner shows one of its two faces.</summary>
    public static Node Switch(string name, out Node on, out Node off, Action onClick) =>
        Theme
            .Pressable(Ui.Stack(on = Ui.Image("switch_on"), off = Ui.Image("switch_off")), onClick)
            .Size(136, 72)
            .Named(name);

    public static void CheckState(bool state, Node on, Node off) => (on.Active, off.Active) = (state, !state);
}
