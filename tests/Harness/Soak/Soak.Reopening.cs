/*
 * On every fifth step, lets something happen behind a front screen that nobody has pressed, and
 * throws if the screen does not follow.
 */
namespace Zund.Harness;

// Screens that stay open must go on saying what is true.
public sealed partial class Soak
{
    private const int StepsPerReopening = 5;

    private Node? _front;
    private bool _isFrontTouched;

    private void NotePress(Node? pressed) => _isFrontTouched |= _front != null && pressed?.IsWithin(_front) == true;

    private void WatchFront()
    {
        if (Reopening.Front is var front && front != _front)
            (_front, _isFrontTouched) = (front, false);
        // IsFaithful stands last because it hides and reopens the screen, which the cheaper
        // conditions should spare.
        if (
            _step % StepsPerReopening != 0
            || front == null
            || _isFrontTouched
            || !_player.HasGoodLink
            || !Reopening.IsFaithful(_game)
        )
            return;
        var (happening, happen) = _player.Choose(Happenings.All);
        Remember($"  {front.Name} is open while {happening}");
        _tally.Events.Tick("screens compared");
        // Asked again, since the link may have failed while the news was awaited.
        if (Reopening.FaultAfter(_game, happen) is { } fault && _player.HasGoodLink)
            throw new PlayException($"After {happening}, {fault}");
    }
}
