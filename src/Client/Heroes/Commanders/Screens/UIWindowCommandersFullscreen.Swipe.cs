/*
 * Moves from one commander to the next by drag or by arrow. A drag shifts the container with the
 * pointer and puts the neighbour beside the visible portrait; its release either scrolls the
 * picker or lets the container spring back. SlideIn moves the container by one stage width, swaps
 * the roles of the portraits and calls Rest, which returns everything to offset zero. A running
 * slide has to be finished before another movement starts, because both change the same offset.
 */
namespace tovo.Heroes;

// Two portraits take turns: the one in view, and the one beside it that slides in.
public sealed partial class UIWindowCommandersFullscreen
{
    /// <summary>
    /// The distance has to be exceeded: a drag of exactly 150 springs back.
    /// </summary>
    private const float minDragDistance = 150;
    private const float FadeTime = 0.1f;
    private const float SlideTime = 0.4f;

    private CommanderImageHelper visibleCommander = null!;

    /// <summary>1 towards the next commander, -1 towards the previous one.</summary>
    private int swipeDirection;
    private bool _isDragging;
    private Tween? _slide;

    private float StageWidth => commandersScrollingContent.Widget.Width;

    public void ScrollThroughCommanders(int dir)
    {
        swipeDirection = dir;
        commandersPopup.ScrollThroughItems(dir);
    }

    private CommanderImageHelper GetOtherCommanderSlot() =>
        visibleCommander == firstCommander ? secondCommander : firstCommander;

    /// <summary>
    /// Direction 1 places the other portrait to the right and -1 to the left. On a stage 1000 wide
    /// they stand at 1000 and -1000.
    /// </summary>
    private void SetupCommanderScrollingPosition(int dir)
    {
        visibleCommander.Offset(0, 0).SetActive(true);
        GetOtherCommanderSlot().Offset(dir * StageWidth, 0).SetActive(true);
    }

    private void FadeControls(float alpha)
    {
        foreach (var element in uiElements)
        {
            // Ends a fade that is still under way, which would otherwise compete with the new one
            // over the same alpha.
            element.KillTweens();
            element.Fade(alpha, FadeTime);
        }
    }

    private void SlideIn(int direction)
    {
        FadeControls(0);
        SetupCommanderScrollingPosition(direction);
        // For direction 1 and a width of 1000 the container moves to -1000, which brings the
        // portrait at 1000 into view. After a drag it goes on from where the pointer left it.
        _slide = commandersScrollingContent
            .TweenOffset(new Vector2(-direction * StageWidth, 0), SlideTime)
            .OnComplete(() =>
            {
                // Swapped before Rest, which puts whichever portrait is the visible one at zero.
                visibleCommander = GetOtherCommanderSlot();
                Rest();
            });
    }

    private void FinishSlide() => _slide?.Kill(complete: true);

    private void Rest()
    {
        // The container and the new visible portrait return to zero together, so the picture does
        // not jump: -1000 + 1000 becomes 0 + 0.
        commandersScrollingContent.Offset(0, 0);
        SetupCommanderScrollingPosition(1);
        // The positioning above activates both portraits, so the hidden one has to be switched off
        // after it.
        GetOtherCommanderSlot().SetActive(false);
        FadeControls(1);
    }

    private void OnBeginDrag(PointerEvent pointer)
    {
        FinishSlide();
        _isDragging = true;
        FadeControls(0);
        HideTooltips();
    }

    private void OnDrag(PointerEvent pointer)
    {
        var dx = pointer.Position.X - pointer.PressPosition.X;
        // Pulling to the left by 40 gives dx = -40 and dir = 1, the next commander. Below one
        // whole unit the cast yields 0 and the neighbour is left as it is.
        if (-Math.Sign((int)dx) is not 0 and var dir)
        {
            SetupCommanderScrollingPosition(dir);
            GetOtherCommanderSlot().Setup(commandersPopup.GetNextItem(dir));
        }
        commandersScrollingContent.Offset(dx, 0);
    }

    private void OnEndDrag(PointerEvent pointer)
    {
        var dx = (int)(pointer.Position.X - pointer.PressPosition.X);
        _isDragging = false;
        if (Math.Abs(dx) > minDragDistance)
            ScrollThroughCommanders(-Math.Sign(dx));
        else
            _slide = commandersScrollingContent
                .TweenOffset(Vector2.Zero, FadeTime)
                .OnComplete(() =>
                {
                    Rest();
                    CheckAndShowTooltip();
                });
    }
}
