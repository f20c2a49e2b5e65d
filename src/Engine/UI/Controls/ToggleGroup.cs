namespace Zund.Engine;

/// <summary>Toggles of which at most one is on: tabs and radio buttons.</summary>
public sealed class ToggleGroup
{
    /// <summary>Whether a tap may switch the selected toggle off.</summary>
    public bool AllowsNone { get; set; }

    public IReadOnlyList<Toggle> Toggles => Members;
    public Toggle? Selected => Members.Find(toggle => toggle.IsOn);

    /// <summary>In the order the toggles joined; -1 for none.</summary>
    public int SelectedIndex
    {
        get => Members.FindIndex(toggle => toggle.IsOn);
        set
        {
            if (value >= 0)
                Members[value].IsOn = true;
            else
                Selected?.IsOn = false;
        }
    }

    internal List<Toggle> Members { get; } = [];
}
