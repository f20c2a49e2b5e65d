/*
 * Builds the item's nodes and animates its coming and going. Build stacks two faces, one for
 * something that is out and one for the offer of a new march, and Refresh switches between them.
 * It also fills the fields that Refresh writes to, so it must have run before Init.
 */
namespace tovo.UI;

public sealed partial class MarchPanelItem
{
    private const float PopTime = 0.15f;

    private const string iconArmy = "emblem_army";
    private const string iconScout = "scout_icon";
    private const string iconAttackOngoing = "attack_icon";
    private const string iconGathering = "gatheringSpeed";

    private static readonly Color AttackingColor = Color.Hex(0xF9A27A);
    private static readonly Color GatheringColor = Palette.Green;

    private Node validMarchContainer = null!;
    private Node noMarchContainer = null!;
    private Node marchWithCommanderContainer = null!;
    private Image bigIconImage = null!;
    private Image smallIconImage = null!;
    private Graphic smallIconBackgroundImage = null!;
    private Image commanderIconImage = null!;
    private Node _face = null!;

    public void Show()
    {
        // Only a hidden item starts from nothing; one that is still shrinking grows again from its
        // present size.
        if (!Node.Active)
            _face.LocalScale = Vector3.Zero;
        SetActive(true);
        // Also stops a shrink begun by Hide, whose completion would switch the item off again.
        _face.KillTweens();
        _face.TweenScale(1, PopTime).SetEase(Ease.OutBack);
    }

    public void Hide()
    {
        _face.KillTweens();
        // The node stays active until the shrink ends, or it would vanish at once.
        _face.TweenScale(0, PopTime).OnComplete(() => SetActive(false));
    }

    protected override Node Build()
    {
        Theme.Pressable(Node, OnClick);
        return _face = Ui.Stack(
            validMarchContainer = Ui.Stack(
                    bigIconImage = Ui.Image().Cover(15),
                    marchWithCommanderContainer = Ui.Stack(commanderIconImage = Ui.Image().Cropped()).Cover(9).Clip(48),
                    Ui.Stack(
                            Ui.Box(Palette.Outline, 25),
                            smallIconBackgroundImage = Ui.Box(Color.White, 22).Cover(3),
                            smallIconImage = Ui.Image().Cover(7)
                        )
                        .Size(50)
                        .Anchor(Align.BottomRight, 5, -5)
                )
                .Background("button_round_plain"),
            noMarchContainer = Ui.Stack(Ui.Image("icon_plus").Cover(22)).Background("button_round_green")
        );
    }
}
