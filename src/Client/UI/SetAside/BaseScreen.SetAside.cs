namespace tovo.UI;

// What nothing calls now.
public abstract partial class BaseScreen
{
    public Panel overlay => screenManager.overlay;
}
