namespace tovo.UI;

/// <summary>Closes the current named screen unless given another action. The back key presses it too.</summary>
public partial class UICloseWindowButton : ButtonBehaviour
{
    public override void OnClick() => ServiceLocator.Get<ScreenManager>().Hide();

    public void SetAction(Action action) => Button.Clicked.Set(action);
}
