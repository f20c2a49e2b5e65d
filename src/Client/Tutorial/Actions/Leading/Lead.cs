using static tovo.Tutorial.AdvisorNotification;

namespace tovo.Tutorial;

/// <summary>
/// Leads the player by presses to a goal, and finishes there. It remembers nothing of the way: each frame it lights the
/// last of its cues that a finger could reach, so a screen that was closed, or a refusal, only takes him a step back.
/// </summary>
public sealed class Lead(Spotlight spotlight, Func<bool> goal, params Cue[] cues) : StateAction
{
    /// <summary>Sent when no cue has been in reach for a long time.</summary>
    public const string Lost = "Lost";

    private const float SecondsToSettle = 0.35f;
    private const float SecondsBetweenArrows = 0.6f;
    private const float SecondsBeforeLifting = 4;
    private const float SecondsBeforeLost = 40;

    /// <summary>The heights of the screen at which the balloon would hide a control or its arrow.</summary>
    private const float BalloonFrom = 560;
    private const float BalloonTo = 1080;

    /// <summary>How far from his side of the screen the speaker reaches, below the balloon.</summary>
    private const float SpeakerReach = 420;

    private Node? _target;
    private IDisposable? _resizes;
    private float _steadyFor;
    private float _nextArrowAt;

    public Character Speaker { get; init; }

    private static UIManager Hud => UIManager.Instance;

    protected override void OnEnter()
    {
        Aim(null);
        _resizes = Screen.Resized.Subscribe(AimAnew);
    }

    protected override void OnUpdate()
    {
        if (goal())
        {
            Finish();
            return;
        }
        var (cue, target) = Choose();
        var wasPressed = Pointer.WentUp && spotlight.Lit?.Contains(Pointer.PressPosition) == true;
        if (target != _target || wasPressed || UIModal.Instance.HasDisplayedModals)
            Aim(target);
        _steadyFor += Clock.DeltaTime;
        spotlight.IsLifted = target == null && _steadyFor > SecondsBeforeLifting;
        if (cue != null && target != null && _steadyFor > SecondsToSettle)
            PointOut(cue, target);
        else if (_steadyFor > SecondsBeforeLost)
            Send(Lost);
    }

    protected override void OnExit()
    {
        _resizes?.Dispose();
        Aim(null);
    }

    private static Rect PlaceOf(Cue cue, Node target) => cue.Place?.Invoke() ?? target.Widget.ScreenRect;

    /// <summary>A ring's captions hang over the edge of their buttons.</summary>
    private static Rect WithCaption(Node control) =>
        control
            .GetAllInChildren<Label>()
            .Aggregate(control.Widget.ScreenRect, (lit, caption) => lit.Union(caption.Widget.ScreenRect));

    private static bool WouldHide(Rect place, Orientation side)
    {
        var fromSide = side == Orientation.LEFT ? place.X : Screen.Width - place.X - place.Width;
        return place.Y < BalloonTo
            && fromSide < AdvisorNotification.Reach
            && (place.Top > BalloonFrom || fromSide < SpeakerReach);
    }

    // All that was lit has moved.
    private void AimAnew() => Aim(null);

    private void Aim(Node? target)
    {
        (_target, _steadyFor, _nextArrowAt) = (target, 0, 0);
        spotlight.IsLifted = false;
        spotlight.Light(null);
        Hud.WithdrawGuideArrows();
    }

    private (Cue?, Node?) Choose()
    {
        for (var i = cues.Length - 1; i >= 0; i--)
        {
            if (cues[i].Target() is { ActiveInHierarchy: true } target && IsInReach(cues[i], target))
                return (cues[i], target);
        }
        return default;
    }

    private bool IsInReach(Cue cue, Node target)
    {
        target.Parent?.GetInParents<ScrollView>()?.Reveal(target);
        var receiver = HitTest.Receiver(spotlight.Beneath(PlaceOf(cue, target).Center));
        return cue.Place != null
            ? receiver?.Get<UserInput.UserInputManager>() != null
            : receiver != null && receiver.IsWithin(target) && receiver.Get<Control>() is { IsUsable: true };
    }

    // An arrow that goes takes the adviser along, so he speaks only once it is there.
    private void PointOut(Cue cue, Node target)
    {
        var place = PlaceOf(cue, target);
        spotlight.Light(cue.Place == null ? WithCaption(target) : place);
        var adviser = GameManager.Instance.uiScripts.advisorNotification;
        if (Hud.ActiveGuideArrow is { } arrow && arrow.Node.Parent == target)
        {
            if (adviser.IsSpeaking)
                return;
            if (cue.Place == null)
                arrow.SortAt(UILayers.TutorialOrder + 2);
            var side = place.Center.X > Screen.Width * 0.6f ? Orientation.LEFT : Orientation.RIGHT;
            var isOnPage = target.GetInParents<Canvas>()!.Order > SortingOrder.Hud;
            var isInTheWay = WouldHide(place, side) || (isOnPage && !HasRoomBesidePage);
            adviser.ShowBrief(Localization.Get(cue.Term), Speaker, side, blockBackground: false, isInTheWay);
        }
        else if (_steadyFor >= _nextArrowAt)
        {
            _nextArrowAt = _steadyFor + SecondsBetweenArrows;
            Hud.AddGuideArrow(target, cue.Place);
        }
    }
}
