namespace tovo.Construction;

// What nothing calls now.
public sealed partial class BuildMenu
{
    /// <summary>Locks all but the first row, or ends that.</summary>
    public void ToggleTutorialState(bool disableElements) =>
        Invoke(
            () =>
            {
                foreach (var control in (Control[])[_closeButton, _economyToggle, _militaryToggle, _decorationToggle])
                    control.Interactable = !disableElements;
                _isTutorial = disableElements;
                ShowAllowances();
            },
            SlideSeconds
        );
}
