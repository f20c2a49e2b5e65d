namespace tovo.UI;

/// <summary>Moves its widget's top and bottom in by what the safe area leaves out.</summary>
public sealed class SetNGUIBounds(bool isIgnoreTop = false, bool isIgnoreBottom = false) : Component
{
    protected override void OnCreated()
    {
        var margin = Node.Widget.Margin;
        Node.Widget.Margin = margin with
        {
            Top = margin.Top + (isIgnoreTop ? 0 : Screen.Height - Screen.SafeArea.Top),
            Bottom = margin.Bottom + (isIgnoreBottom ? 0 : Screen.SafeArea.Y),
        };
    }
}
