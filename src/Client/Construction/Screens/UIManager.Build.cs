namespace tovo.UI;

public sealed partial class UIManager
{
    /// <summary>Null until it is first opened.</summary>
    public BuildMenu? BuildMenu { get; private set; }

    public void ShowBuildMenu() => (BuildMenu ??= Node.With<BuildMenu>().Hidden().In(WindowsContainer)).Open();
}
