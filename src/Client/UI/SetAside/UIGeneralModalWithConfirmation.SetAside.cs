namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIGeneralModalWithConfirmation
{
    public void CustomizeForNoCommander() => Customize("AddMyLord", "Continue");
}
