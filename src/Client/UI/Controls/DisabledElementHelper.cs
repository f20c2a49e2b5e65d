namespace tovo.UI;

public sealed class DisabledElementHelper : Component
{
    /// <summary>Greys every picture on and under the node.</summary>
    public void SetAsDisabled(bool disabled)
    {
        foreach (var image in Node.GetAllInChildren<Image>(includeInactive: true))
            image.Grey = disabled;
    }
}
