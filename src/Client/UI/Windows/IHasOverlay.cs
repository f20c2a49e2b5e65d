namespace tovo.UI;

/// <summary>A window with a panel of its own in front, which the back key closes first.</summary>
public interface IHasOverlay
{
    /// <summary>False when none was open.</summary>
    bool CloseOverlay();
}
