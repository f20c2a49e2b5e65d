namespace tovo.Alliances;

/// <summary>An amount that starting a research takes from the warehouse.</summary>
public sealed class UIAllianceResearchResource : View
{
    private const string _red = "B92500";
    private const string _white = "FFFFFF";

    private Image _icon = null!;
    private Label _amount = null!;

    public bool HasEnough { get; private set; }

    /// <param name="resourceId">A resource type's number; any other key stands for the loyalty points.</param>
    public void Set(string resourceId, int resourceNeededAmount)
    {
        _icon.SpriteName = int.TryParse(resourceId, out var type) ? ResourcesTypes.IconOf(type) : "icon_loyalty";
        HasEnough =
            Game.Instance.AllianceResearchCurrentResources.TryGetValue(resourceId, out var stored)
            && stored >= resourceNeededAmount;
        _amount.Text = $"<color=#{(HasEnough ? _white : _red)}>{Utils.FormatNumber(resourceNeededAmount)}</color>";
    }

    protected override Node Build() =>
        Theme.Pill(_icon = Theme.Icon(size: 60), _amount = Theme.Strong().OneLine()).Pad(24, 8, 28, 12).MinHeight(84);
}
