namespace tovo.Tutorial;

/// <summary>The adviser, or the captain of the mercenaries, with a speech balloon.</summary>
public sealed partial class AdvisorNotification : View
{
    public enum Orientation
    {
        LEFT,
        RIGHT,
    }

    public enum Character
    {
        ADVISOR,
        MERCENARY,
    }

    private const string _mercenaries = "mercenary_captain";

    private const float BalloonWidth = 740;
    private const float BalloonInset = 300;

    /// <summary>How many cells the town moves up an upright window, so that the welcome does not hide it.</summary>
    private const float TownRise = 10;
    private const float FadeTime = 0.3f;

    /// <summary>From the middle of the window up to the request for a tap, with the HUD showing and without.</summary>
    private const float UnderHud = 420;
    private const float AtTop = 800;

    private static readonly Vector2 FigureSize = new(360, 660);

    private Panel _canvasGroup = null!;
    private Label _message = null!;
    private Node _tapMessage = null!;
    private Node _tooltip = null!;
    private Image _balloon = null!;
    private Image _character = null!;
    private Node _background = null!;
    private Node _holder = null!;
    private Node _figure = null!;
    private Tween? _cameraTween;
    private Tween? _townTween;

    /// <summary>What was asked for; where the speaker stands then depends on the window's shape.</summary>
    private (Orientation Side, bool FlipVertical) _wanted;

    /// <summary>What the camera looked at when the welcome began; null once that is over.</summary>
    private Vector3? _town;
    private Tween? _fade;
    private Tween? _speech;

    /// <summary>The same one welcomes every newcomer; later it is the adviser of the player's side.</summary>
    private static string _advisor =>
        UIOnboarding.IsCompleted(UIOnboarding.MainFlow) ? $"{(int)Game.Instance.User.PlayerSide}_adviser" : "2_adviser";

    /// <summary>Null until someone has spoken.</summary>
    public static AdvisorNotification? Instance { get; private set; }

    /// <summary>The player has tapped the background, or the hint.</summary>
    public Listeners Tapped { get; } = new();

    /// <summary>Whether the balloon finds room between a page and the window's edge.</summary>
    public static bool HasRoomBesidePage => Screen.Page.X >= BalloonWidth;

    /// <summary>How far the balloon reaches in from the speaker's side of the window.</summary>
    public static float Reach => Inset + BalloonWidth;

    private static float Inset =>
        HasRoomBesidePage ? Math.Min(BalloonInset, Screen.Page.X - BalloonWidth) : BalloonInset;

    /// <summary>Showing, and not fading out.</summary>
    public bool IsSpeaking { get; private set; }

    /// <summary>The welcome, during which the camera draws back over the city.</summary>
    public void Show()
    {
        var text =
            $"{Localization.Get("OnboardingStep1Text1")} {UIOnboardingAdviserName.Introduction(PlayerSide.South)}"
            + $"\n\n {Localization.Get("OnboardingStep2Text1")}";
        Arrange(Character.ADVISOR, Orientation.RIGHT, showBackground: true, flipVertical: false);
        _message.Text = text;
        AskForTap();
        _town = CameraManager.instance.LookAtPoint;
        ShowTownOverBalloon();
        FadeIn()
            .SetDelay(0.2f)
            .OnComplete(() =>
            {
                Speak(text);
                Zoom(33, 0.3f);
                _cameraTween = Zoom(43, 10).SetDelay(0.3f);
            });
    }

    public void ShowBrief(
        string message,
        Character character,
        Orientation orientation,
        bool blockBackground,
        bool flipVertical
    )
    {
        FadeIn();
        ShowMessage(message, character, orientation, blockBackground, flipVertical);
    }

    public void ShowMessage(
        string message,
        Character character,
        Orientation orientation,
        bool showBackground,
        bool flipVertical
    )
    {
        Arrange(character, orientation, showBackground, flipVertical);
        Speak(message);
    }

    public void AskForTap() =>
        _tapMessage.Offset(0, UIManager.Instance.GameHeader.IsShown ? UnderHud : AtTop).SetActive(true);

    /// <summary>Every arrow that goes calls this, so with nobody speaking it leaves the player's zoom alone.</summary>
    public void Hide()
    {
        if (!IsSpeaking)
            return;
        RaiseTown(0, FadeTime);
        (IsSpeaking, _town) = (false, null);
        _cameraTween?.Kill();
        _fade?.Kill();
        _fade = _canvasGroup
            .Fade(0, FadeTime)
            .OnComplete(() =>
            {
                SetActive(false);
                _cameraTween = Zoom(CameraManager.UsualZoom, 2).SetEase(Ease.OutQuint);
            });
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnEnabled()
    {
        _canvasGroup.Alpha = 0;
        WhileEnabled(Screen.Resized.Subscribe(FollowWindow));
    }

    protected override void OnDisabled() => CameraManager.instance?.LeavesBound = false;

    private static Tween Zoom(float size, float seconds)
    {
        var camera = CameraManager.instance;
        return Tween.To(() => camera.Size, camera.SetSize, size, seconds).SetTarget(camera.Node);
    }

    private void FollowWindow()
    {
        PlaceSpeaker();
        ShowTownOverBalloon();
    }

    // A wide window has room for both without it. The bound would take the town down again as the camera draws back.
    private void ShowTownOverBalloon()
    {
        if (_town == null)
            return;
        CameraManager.instance.LeavesBound = true;
        RaiseTown(Screen.IsWide ? 0 : TownRise, 0.8f);
    }

    private void RaiseTown(float rise, float seconds)
    {
        if (_town is not { } town)
            return;
        var camera = CameraManager.instance;
        _townTween?.Kill();
        _townTween = Tween
            .To(() => camera.LookAtPoint, camera.CenterOn, town - new Vector3(rise, 0, rise), seconds)
            .SetEase(Ease.InOutSine)
            .SetTarget(camera.Node);
    }

    private Tween FadeIn()
    {
        SetActive(true);
        IsSpeaking = true;
        _fade?.Kill();
        return _fade = _canvasGroup.Fade(1, 0.5f);
    }

    private void Arrange(Character character, Orientation orientation, bool showBackground, bool flipVertical)
    {
        _message.Text = "";
        _character.SpriteName = character == Character.MERCENARY ? _mercenaries : _advisor;
        _tapMessage.SetActive(false);
        _background.SetActive(showBackground);
        if (showBackground)
            Pointer.Surprise();
        _wanted = (orientation, flipVertical);
        PlaceSpeaker();
    }

    private void PlaceSpeaker()
    {
        var (orientation, flipVertical) = _wanted;
        // A wide window has room beside what there is to see, where the speaker has stood before.
        if (flipVertical && Screen.IsWide)
            (orientation, flipVertical) = (Orientation.RIGHT, false);

        _balloon.SpriteName = flipVertical ? "panel-tooltip-vertical" : "panel-tooltip";
        _tooltip.Pad(0, flipVertical ? 40 : 20, 0, flipVertical ? 30 : 50);

        var (lower, upper, inwards) = orientation switch
        {
            Orientation.LEFT => (Align.BottomLeft, Align.TopLeft, 1),
            Orientation.RIGHT => (Align.BottomRight, Align.TopRight, -1),
            _ => throw new ArgumentOutOfRangeException(nameof(orientation)),
        };
        _balloon.Node.LocalScale = new Vector3(inwards, 1, 1);
        _figure.LocalScale = new Vector3(-inwards, 1, 1);
        // The balloon moves up when there is something to see, so the speaker steps back, down to his waist, too.
        _holder.Size(FigureSize.X * (flipVertical ? 0.55f : 1), FigureSize.Y * (flipVertical ? 0.55f : 1));
        _holder.Anchor(lower, (flipVertical ? 10 : 60) * inwards, flipVertical ? -170 : 60);
        _tooltip.Anchor(flipVertical ? upper : lower, (flipVertical ? 170 : Inset) * inwards, flipVertical ? 0 : 720);
    }

    private void Speak(string message)
    {
        _speech?.Kill(complete: true);
        _speech = Tween
            .Sequence()
            .Insert(0, _character.Node.PunchScale(new Vector3(0.1f), 0.4f))
            .Insert(0, _message.Fade(0, 0.2f))
            .InsertCallback(0.2f, () => _message.Text = message)
            .Insert(0.2f, _tooltip.PunchScale(new Vector3(0.2f), 0.3f))
            .Insert(0.2f, _message.Fade(1, 0.3f));
    }
}
