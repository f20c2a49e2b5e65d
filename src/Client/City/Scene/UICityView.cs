namespace tovo.City;

/// <summary>The city's place in the window history. The city is drawn, and takes input, only while this shows.</summary>
public sealed class UICityView : UIMainView
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        CameraManager.instance?.Show(true);
    }

    protected override void OnDisabled() => CameraManager.instance?.Show(false);
}
