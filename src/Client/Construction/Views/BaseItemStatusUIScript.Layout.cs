/*
 * Builds the marker over a city building and switches it between a round icon bubble and a pill
 * with icon and text. Build creates both once, and ShowBubble and ShowLabel each clear the marker
 * through ShowNothing before they fill and reveal their own, so the two never appear together.
 * OnEnabled makes the marker pop up, and OnLateUpdate keeps a visible label clear of the
 * countdowns.
 */
namespace tovo.Construction;

public sealed partial class BaseItemStatusUIScript
{
    /// <summary>A full city has dozens of bubbles that can wait, and a tap on the building does as well as one on them.</summary>
    private const float QuietScale = 0.88f;

    private const float LabelHeight = 30;
    private const float LabelGap = 4;

    private static readonly Color DefaultColor = Color.Hex(0xA9D8FF);
    private static readonly Color CollectColor = Color.Hex(0xFFE9A0);
    private static readonly Color CollectReadyColor = Color.Hex(0xFFC93C);
    private static readonly Color AlarmColor = Color.Hex(0xFF9482);
    private static readonly Color RestingColor = Color.Hex(0x8FB4E4);

    private Panel _canvasGroup = null!;
    private Node _bubbleHolder = null!;
    private Button _bubble = null!;
    private Image _bubbleFrame = null!;
    private Image _bubbleIcon = null!;
    private Button _labelButton = null!;
    private Image _labelIcon = null!;
    private Label _labelText = null!;

    protected override Node Build()
    {
        _bubble = Ui.Button(
                Ui.Stack(
                    _bubbleFrame = Ui.Image("status_bubble").Cover(),
                    _bubbleIcon = Theme.Icon(size: 76).Anchor(Align.Center, 0, 9)
                )
            )
            .Size(102, 118)
            .Sound(ButtonSound.Type.Reward, when: () => BaseItem.CanCollect);
        _labelButton = Ui.Button(
            Theme.Pill(_labelIcon = Theme.Icon(size: 40), _labelText = Theme.Strong().FontSize(28)).Pad(10, 2, 18, 2)
        );
        // Holders without size, with the button anchored at its bottom, make the bubble scale from
        // its lower tip instead of its middle.
        _bubbleHolder = Ui.Stack(_bubble.Anchor(Align.Bottom)).Size(0);
        var labelHolder = Ui.Stack(_labelButton.Anchor(Align.Bottom, 0, LabelHeight)).Size(0).Scale(QuietScale);
        var face = Ui.Stack(_bubbleHolder, labelHolder).Size(0);
        _canvasGroup = face.Add<Panel>();
        return face;
    }

    protected override void OnEnabled()
    {
        // Ends a pop-up still running from an earlier enabling before a new one starts from zero.
        _canvasGroup.Node.KillTweens();
        _canvasGroup.Node.TweenScale(1, 0.25f).From(Vector3.Zero).SetEase(Ease.OutBack);
    }

    protected override void OnLateUpdate()
    {
        if (_labelButton.Node.Active)
            FloatOverCountdowns(_labelButton.Node.Widget);
    }

    /// <summary>The building behind has its countdown at its feet, where this one's roof ends.</summary>
    private static void FloatOverCountdowns(Widget label)
    {
        // Back to the resting place first, as the shifts below are added to the offset and would
        // otherwise pile up frame after frame.
        label.Offset = Vector2.UnitY * LabelHeight;
        var box = label.ScreenRect;
        // The overlap is measured in screen pixels and turned into the label's own units by
        // label.Height / box.Height. If a countdown ends 30 pixels above the label's lower edge,
        // and a label 50 high covers 25 pixels, it rises by 30 * 2 + 4 = 64.
        foreach (var item in CityManager.instance.GetItemInstances().Values)
            if (item.UI.CountdownBox is var countdown && countdown.Overlaps(box))
                label.Offset += Vector2.UnitY * ((countdown.Top - box.Y) * label.Height / box.Height + LabelGap);
    }

    private void ShowBubble(string name, string? icon, Action onClick, Color tint, bool canWait = false)
    {
        ShowNothing();
        // Bubble and label share one canvas but use different orders, so each sets its own
        // whenever it is shown.
        Node.Require<Canvas>().Order = SortingOrder.World + UIScript.BubbleOrder;
        _bubbleHolder.Scale(canWait ? QuietScale : 1);
        _bubble.Named(name).Clicked.Set(onClick);
        (_bubbleIcon.SpriteName, _bubbleFrame.Color) = (icon, tint);
        _bubble.SetActive(true);
    }

    private void ShowLabel(string term, string icon, Action onClick)
    {
        ShowNothing();
        Node.Require<Canvas>().Order = SortingOrder.World + UIScript.LabelOrder;
        _labelButton.Named($"{term} Bubble").Clicked.Set(onClick);
        (_labelText.Term, _labelIcon.SpriteName) = (term, icon);
        _labelButton.SetActive(true);
    }

    private void ShowNothing()
    {
        _bubble.SetActive(false);
        _labelButton.SetActive(false);
    }
}
