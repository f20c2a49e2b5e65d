namespace tovo.UI;

/// <summary>The name under which the <see cref="ScreenManager"/> opens a screen class, and how it stacks.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class NamedScreenAttribute(string name) : Attribute
{
    public string Name => name;

    /// <summary>A popup brings its own backdrop and leaves the screen below it showing.</summary>
    public ScreenManager.LayerPriority Priority { get; set; }

    /// <summary>Leaves the screen below showing, as a popup does.</summary>
    public bool KeepsScreenBelow { get; set; }
}
