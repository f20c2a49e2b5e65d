namespace tovo.UI;

/// <summary>A plate with a bar of the troops that are left.</summary>
public abstract class UIMapElementPlateWithSlider : UIMapElementPlateComponent
{
    public Image fillImage { get; } = Ui.Image("map_power_bar").Stretched().Filled(1);

    public void SetPowerBarValue(float value) =>
        (fillImage.FillAmount, fillImage.Color) = (value, UIMapElementPlatesCommonData.PowerBarColor(value));

    protected Node PowerBar()
    {
        SetPowerBarValue(1);
        return Ui.Stack(fillImage).Pad(4).Background("map_plate").Size(150, 24);
    }
}
