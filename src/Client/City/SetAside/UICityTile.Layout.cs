/*
 * Builds the tile's controls and the sway of its building, while the other half of the class fills
 * them in. Build assigns the control fields, so nothing may touch them before it has run. The
 * scaffold and the free button start hidden, and wait for the other half to show them.
 */
namespace tovo.City;

public sealed partial class UICityTile
{
    private const string SwayClip = "Sway";

    private Image buildingIcon = null!;
    private Image scaffoldFx = null!;
    private Label buildingName = null!;
    private Label level = null!;
    private Node nameHolder = null!;
    private Button uiButton = null!;
    private Button freeUpgradeButton = null!;
    private Animator animator = null!;

    protected override Node Build()
    {
        var plot = Ui.Stack(
            Ui.Image("TileBase_6x6").Size(300).Offset(0, -50),
            buildingIcon = Ui.Image().Size(250),
            scaffoldFx = Ui.Image("scaffold").Size(240).Offset(0, -30).Hidden()
        );
        animator = Node.Add<Animator>().Add(new Clip(SwayClip, 3, Sway) { Loops = true });
        return Ui.Stack(
                uiButton = Ui.Button(plot, OnClick),
                nameHolder = Theme
                    .Pill(level = Theme.Strong().Tint(Palette.BrightGold), buildingName = Theme.Strong().FontSize(30))
                    .MaxWidth(330)
                    .Anchor(Align.Bottom)
                    .IgnoresInput(),
                freeUpgradeButton = Theme.Button("Free", OnFreeButtonClicked).Small().Anchor(Align.Top).Hidden()
            )
            .Size(300, 340);
    }

    /// <summary>
    /// Scales the building alone, so the ground and scaffold keep still. Time 0.25 gives 1.012 and
    /// 0.75 gives 0.988; whole numbers give 1.
    /// </summary>
    private void Sway(float time) =>
        buildingIcon.Node.LocalScale = new Vector3(1 + 0.012f * MathF.Sin(time * MathF.Tau));
}
