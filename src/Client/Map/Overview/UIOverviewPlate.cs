namespace tovo.UI;

/// <summary>The player's name under his castle on the overview.</summary>
public sealed class UIOverviewPlate : UIMapElementPlateComponent
{
    private readonly Label _name = NameLabel().Plain();

    public override void Show(bool show)
    {
        base.Show(show);
        (_name.Text, _name.Color) = (Game.Instance.User.Name, UIMapElementPlatesCommonData.titleSelfColor);
    }

    protected override Node Build() => Strip(_name);
}
