/*
 * Builds the nodes of the selection ring and keeps them clear of the screen's edges and the HUD.
 * OnAttached creates every button, the name plate, the grid and the arrows once. FitToBuilding
 * adapts grid, name and arrows to the building in BaseItem, and Arrange shows and spaces the
 * buttons chosen for it. OnLateUpdate then shifts the ring and the name, using the count in
 * _shown, and publishes the space they take in Covered.
 */
namespace tovo.Construction;

public sealed partial class BaseItemSelectionUIScript
{
    private const int CanvasOrder = 10;
    private const float ButtonSpacing = 184;

    /// <summary>From the footprint's bottom corner down to the middle button.</summary>
    private const float ButtonDrop = 150;

    /// <summary>From the middle button's centre down to the end of its caption.</summary>
    private const float ButtonFoot = 120;

    /// <summary>The width of the HUD's column on the right.</summary>
    private const float SideButtons = 145;

    /// <summary>Where the name stands over a building that is no taller than usual, in footprints.</summary>
    private const float NameHeight = 1.05f;

    /// <summary>From there up to the middle of the name.</summary>
    private const float NameRise = 50;

    /// <summary>The screen height below which the HUD would cover the buttons.</summary>
    private static float LowestButton => Screen.IsWide ? 330 : 480;

    private static readonly Color GridGreen = Color.Hex(0x5BE04A);
    private static readonly Color GridRed = Color.Hex(0xFF3B2E);

    /// <summary>Left and right, then front and back, from the footprint's middle.</summary>
    private static readonly Vector3[] Directions = [-Vector3.UnitX, Vector3.UnitX, -Vector3.UnitZ, Vector3.UnitZ];

    private Quad Grid = null!;
    private Node _arrowsContainer = null!;
    private Node _buildingInfo = null!;
    private Node _namePlate = null!;
    private Node _levelHolder = null!;
    private Label NameLabel = null!;
    private Label LevelLabel = null!;
    private Node _ring = null!;
    private Image _shadow = null!;
    private RingButton[] _buttons = [];
    private RingButton InfoButton = null!;
    private RingButton UpgradeButton = null!;
    private RingButton TrainButton = null!;
    private RingButton ResearchButton = null!;
    private RingButton SpeedupButton = null!;
    private RingButton BuildButton = null!;
    private RingButton CancelButton = null!;
    private RingButton HealButton = null!;
    private RingButton DemolishButton = null!;
    private RingButton ChooseSkinButton = null!;
    private RingButton WarStatusButton = null!;
    private RingButton SendResourcesButton = null!;
    private RingButton DetailsButton = null!;

    protected override void OnAttached()
    {
        // The order in this array doesn't set the order on screen: Arrange places the buttons by
        // their index in the list it is given.
        _buttons =
        [
            InfoButton = RingButton.Make("icon_info", "RingInfo", InfoAction),
            UpgradeButton = RingButton.Make("arrow_up", "RingUpgrade", UpgradeAction),
            TrainButton = RingButton.Make("train_icon", "Train", BuildingScreens.OpenTraining),
            BuildButton = RingButton.Make("mark_check", "RingPlace", BuildAction),
            CancelButton = RingButton.Make("mark_x", "Cancel", CancelAction),
            SpeedupButton = RingButton.Make("speedup_l", "SpeedUp", SpeedupAction),
            ResearchButton = RingButton.Make("research_icon", "Research", DetailsAction),
            HealButton = RingButton.Make("heal_icon", "RingHeal", BuildingScreens.OpenHospital),
            DemolishButton = RingButton.Make("action_demolish", "RingDemolish", DemolishAction),
            WarStatusButton = RingButton.Make("attack_icon", "RingWarStatus", DetailsAction),
            SendResourcesButton = RingButton.Make("action_send", "RingSendResources", DetailsAction),
            ChooseSkinButton = RingButton.Make("action_skin", "RingSkins", BuildingScreens.OpenCastleSkins),
            DetailsButton = RingButton.Make("icon_scroll", "Details", DetailsAction),
        ];
        BuildButton.Button.Sound(ButtonSound.Type.BuildingPlacement);
        _shadow = Ui.Image("ring_shadow").Stretched().Anchor(Align.Center);
        // The ring has no size of its own and its children are centred in it, so the offsets set
        // in Arrange all count from one point.
        _ring = Ui.Stack([_shadow, .. _buttons.Select(button => button.Anchor(Align.Center))]).Size(0);
        FloatingCanvas.Create("Actions", CanvasOrder, _ring).In(Node).Require<FloatingCanvas>().ZoomShare = 0;

        _buildingInfo = FloatingCanvas.Create("Name", CanvasOrder - 1, _namePlate = NamePlate()).In(Node);
        _buildingInfo.Require<FloatingCanvas>().ZoomShare = 0;

        Grid = OnGround("placement_cell", Node, heading: 0);
        Grid.Node.LocalPosition = new Vector3(0.5f, 0, 0.5f);
        _arrowsContainer = new Node("Arrows", Node);
        // FitToBuilding pairs these children with Directions by position, so both must keep the
        // same order. The heading follows from the direction: +X gives 90 degrees and +Z gives 0.
        foreach (var direction in Directions)
            OnGround(
                "placement_arrow",
                _arrowsContainer,
                float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z))
            );
    }

    // Slides the buttons a little way where the screen's edge or the HUD would hide them.
    protected override void OnLateUpdate()
    {
        var corner = CameraManager.instance.MainCamera.WorldToScreen(Node.Position);
        // Half the width of the row: three buttons give 3 * 184 / 2 = 276.
        var reach = _shown.Count * ButtonSpacing / 2;
        // Keeps the whole row between the left edge and the HUD's column. On a screen 1080 wide
        // with a reach of 276, the middle may lie from 276 to 659, so a corner at 800 gives -141.
        // The inner Max keeps the upper bound from falling below the lower one on a narrow screen,
        // where Math.Clamp would throw.
        var x = Math.Clamp(corner.X, reach, Math.Max(reach, Screen.Width - SideButtons - reach)) - corner.X;
        // The lift the middle button needs to reach its lowest allowed height. With the corner at
        // 400 and a limit of 480, that is 480 - (400 - 150) = 230.
        var y = LowestAt(corner.X + x, reach) - (corner.Y - ButtonDrop);
        // The ring is only ever raised, by at most 300, and moves sideways by at most its reach,
        // so it doesn't chase the limits without end when the building is far off screen.
        _ring.Offset(Math.Clamp(Screen.Mirrored ? -x : x, -reach, reach), Math.Clamp(y, 0, 2 * ButtonDrop));
        LowerName(corner.Y);
        // Read after both shifts, so that Covered describes where the ring and the name now stand.
        var buttons = _shadow.Widget.ScreenRect;
        Covered = _buildingInfo.Active ? buttons.Union(NameLabel.Widget.ScreenRect) : buttons;
    }

    // Slides the name down over its building where the list of timers would hide it.
    private void LowerName(float foot)
    {
        var place = CameraManager.instance.MainCamera.WorldToScreen(_buildingInfo.Position);
        var (name, timers) = (_namePlate.Widget.Size, WindowGameOverlay.Instance.Timers.Widget.ScreenRect);
        // True when the name and the timers don't overlap horizontally: their centres are further
        // apart than half their widths together.
        var isBeside = Math.Abs(place.X - timers.Center.X) > (name.X + timers.Width) / 2;
        // How far the name's top edge rises past the bottom of the timers. With place.Y 900, a
        // name 100 high and timers starting at 960, it is 900 + 50 + 50 - 960 = 40.
        var hidden = isBeside ? 0 : place.Y + NameRise + name.Y / 2 - timers.Y;
        // The name sinks by the hidden part, but no further than the building's foot; 40 hidden
        // leaves an offset of 10.
        _namePlate.Offset(0, NameRise - Math.Clamp(hidden, 0, Math.Max(0, place.Y - foot)));
    }

    // An unfolded list of missions reaches higher than the rest.
    private static float LowestAt(float middle, float reach)
    {
        var missions = WindowGameOverlay.Instance.MissionsPanel.Widget.ScreenRect;
        // The missions panel counts only if the row reaches it sideways. Its top then gets
        // ButtonFoot added, as the captions hang below the button centres.
        return Math.Abs(middle - missions.Center.X) < reach + missions.Width / 2
            ? Math.Max(LowestButton, missions.Top + ButtonFoot)
            : LowestButton;
    }

    private static Quad OnGround(string sprite, Node parent, float heading)
    {
        var quad = new Node(sprite, parent).Add<Quad>();
        (quad.Sprite, quad.Order) = (Sprites.Get(sprite), CityOrder.Footprint);
        quad.Node.LocalEulerAngles = new Vector3(90, heading, 0);
        return quad;
    }

    private Node NamePlate() =>
        Ui.Column(
                -4,
                NameLabel = Theme.Title().FontSize(44),
                _levelHolder = Theme
                    .Pill(LevelLabel = Theme.Strong().FontSize(28).Tint(Palette.BrightGold))
                    .MinHeight(46)
            )
            .AlignChildren(Align.Center)
            .Anchor(Align.Center, 0, NameRise)
            .IgnoresInput();

    private void FitToBuilding()
    {
        var side = BaseItem.GetSize().X;
        // The cell pattern is spread by the footprint's side, so a building of side 3 gets a Uv
        // rect of 3 by 3.
        Grid.Uv = new Rect(0, 0, side, side);
        _buildingInfo.SetActive(!Building.IsDecoration);
        _levelHolder.SetActive(BaseItem.itemData.configuration.isUpgradable);
        _arrowsContainer.SetActive(BaseItem.IsMovable);
        foreach (var (arrow, direction) in _arrowsContainer.Children.Zip(Directions))
        {
            arrow.LocalPosition = Grid.Node.LocalPosition + direction * (Building.IsDecoration ? 1.1f : 0.8f);
            // Dividing by the side makes side times scale come to 1.3 for every footprint.
            arrow.LocalScale = new Vector3(1.3f / side);
        }
    }

    /// <summary>Hangs the buttons in an arc under the building.</summary>
    private void Arrange(List<RingButton> shown)
    {
        foreach (var button in _buttons)
            button.SetActive(shown.Contains(button));
        foreach (var (index, button) in shown.Index())
        {
            // Steps are counted from the middle of the row, so an even count has no button at 0.
            // Four buttons get -1.5, -0.5, 0.5 and 1.5, which puts them at x -276, -92, 92 and
            // 276. The squared step lifts the outer ones to -73.5 while the inner ones hang at
            // -141.5.
            var step = index - (shown.Count - 1) / 2f;
            button.Offset(step * ButtonSpacing, step * step * 34 - ButtonDrop);
        }
        // Starts out invisible, since Play fades the shadow in afterwards.
        _shadow.Size(shown.Count * ButtonSpacing + 240, 330).Offset(0, -10 - ButtonDrop).Opacity(0);
    }
}
