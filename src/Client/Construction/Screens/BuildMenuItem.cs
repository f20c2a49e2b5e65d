/*
 * Fills one reusable row of the build menu and carries out a tap on it. BuildMenu calls Set when
 * it lists the row and then ShowAllowance, which it repeats on later updates and which relies on
 * the building, delay and newness that Set stored. A tap opens the upgrade screen or, for the
 * decoration group, places the building directly; both ways close the menu.
 */
namespace tovo.Construction;

/// <summary>One building type in the <see cref="BuildMenu"/>.</summary>
public sealed partial class BuildMenuItem : View
{
    private Button _button = null!;
    private Image _image = null!;
    private Node _shinyFX = null!;
    private Label _name = null!;
    private Label _description = null!;
    private Node _price = null!;
    private Label _limit = null!;
    private Node _limitHolder = null!;
    private Label _unlock = null!;
    private Node _unlockHolder = null!;
    private Animator _animator = null!;
    private float _delay;
    private bool _isNew;

    /// <summary>The type's definition, at level 0 and on no tile.</summary>
    public Building Building { get; private set; } = null!;

    /// <summary>
    /// Newness is settled once per listing because IsNewBuilding uses up its answer. Shines is
    /// cleared so that the next ShowAllowance sees the change and plays the bounce.
    /// </summary>
    public void Set(Building building, BuildingGroup group, float delay)
    {
        (Building, _delay) = (building, delay);
        (_isNew, _image.Shines) = (IsNewBuilding(), false);
        Node.Name = _name.Text = building.Name;
        _description.Text = building.LongDescription;
        if (group == BuildingGroup.DECORATION)
            ShowPrice();
        _button.Clicked.Set(group == BuildingGroup.DECORATION ? PlaceBuilding : OpenBuildingDetails);
        // A type without an entry among the maximum levels is pictured at level 1.
        _image.SpriteName = BuildingPicture.Of(
            building.Type,
            Game.Instance.BuildingsMaxLevel.GetValueOrDefault(building.Type, 1)
        );
        _animator.SetTrigger("show");
    }

    /// <param name="isLocked">Whatever the castle allows.</param>
    public void ShowAllowance(bool isLocked)
    {
        var allowance = BuildingAllowance.Of(Building.Type);
        _limit.Text = $"{allowance.Owned} / {allowance.Limit ?? 0}";
        // The count is hidden only when nothing is owned and nothing is allowed: 0 / 0 is hidden,
        // while 0 / 2 and 1 / 0 show.
        _limitHolder.SetActive(allowance is not { Owned: 0, Limit: null or 0 });
        // Shown only if the limit is reached now and a later castle level raises it. The text is
        // set either way, and a null level leaves its number blank.
        _unlockHolder.SetActive(allowance is { AllowsMore: false, NextCastleLevel: not null });
        _unlock.Text = Localization.Get("BuildNeedsCastle").Replace("{LEVEL}", $"{allowance.NextCastleLevel}");
        SetBuildStatus(allowance.AllowsMore && !isLocked);
    }

    /// <summary>For what is placed without its upgrade screen.</summary>
    private void ShowPrice()
    {
        // Rows are reused, so the old prices have to go or they would pile up with each listing.
        _price.DestroyChildren();
        foreach (var (resource, amount) in UpgradePlan.For(Building).Costs)
        {
            Theme.IconAmount(ResourcesTypes.IconOf(resource), out var label, 40).In(_price);
            label.FontSize(28).Text = Utils.FormatNumber(amount);
        }
        // A building without costs keeps the price row hidden.
        _price.SetActive(_price.ChildCount > 0);
    }

    private void SetBuildStatus(bool isAvailable)
    {
        // The bounce plays only on the change from dull to shining. This method runs on each
        // update and would otherwise start it over and over.
        var shines = _isNew && isAvailable;
        if (shines && !_image.Shines)
            Node.PunchScale(new Vector3(0.1f), 0.2f).SetEase(Ease.OutCirc).SetDelay(_delay);
        // Stores the new state for the next comparison and shows the sparkle to match.
        _shinyFX.SetActive(_image.Shines = shines);
        // A locked row is still read: only its picture is grey.
        _button.Interactable = _button.ShowsState = isAvailable;
        _button.Background(isAvailable ? "frame_card" : "frame_well");
        _description.Color = isAvailable ? Palette.Faded : Palette.Ink;
        _image.Grey = !isAvailable;
    }

    public void OpenBuildingDetails()
    {
        UIWindowUpgradeBuilding.Open(Building);
        BuildMenu.Instance.Close();
    }

    public void PlaceBuilding()
    {
        // The menu closes even if no placing follows. Decorations need no builder, while other
        // buildings are placed only if GetFreeBuilder gives something other than 0.
        BuildMenu.Instance.Close();
        if (Building.IsDecoration || Game.Instance.GetFreeBuilder() != 0)
            UpgradeActions.PlaceNewBuilding(Building.Type, "BuildingNoSpaceAvailableDesc");
    }

    /// <summary>True the first time that this device shows the type, and never again.</summary>
    private bool IsNewBuilding()
    {
        // Asking also marks the type as seen: type 12 writes building-12-displayed on the first
        // call, and the second call finds it and returns false.
        var key = $"building-{Building.Type}-displayed";
        if (Preferences.Has(key))
            return false;
        Preferences.SetInt(key, 1);
        return true;
    }
}
