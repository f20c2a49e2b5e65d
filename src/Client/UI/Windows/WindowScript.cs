namespace tovo.UI;

/// <summary>A window that the <see cref="UIManager"/> makes from a template, above the HUD.</summary>
public abstract class WindowScript : View
{
    public virtual void Close() => Node.Destroy();

    public virtual void Open() { }
}
