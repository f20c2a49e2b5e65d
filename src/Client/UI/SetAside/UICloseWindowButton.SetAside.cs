namespace tovo.UI;

// What nothing calls now.
public partial class UICloseWindowButton
{
    public void SetDefaultAction() => SetAction(OnClick);
}
