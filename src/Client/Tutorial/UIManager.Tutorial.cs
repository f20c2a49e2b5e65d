namespace tovo.UI;

public partial class UIManager
{
    /// <summary>Chosen by the server. The new-player tutorial runs for the types 5 and 6.</summary>
    public static int OnboardingType { get; set; } = 5;

    public bool IsTutorialActive { get; set; }
}
