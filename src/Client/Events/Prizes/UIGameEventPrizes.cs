/*
 * Shows a card for each of the first three rewards of a scope and marks those that its points have
 * reached. The cards are made once, and Show fills them again on each call.
 */
namespace tovo.Events;

/// <summary>The prizes of a scope's three thresholds.</summary>
public sealed class UIGameEventPrizes : UIGameEventBlock
{
    private readonly UIGameEventPrizeDisplay[] _prizes =
    [
        .. Enumerable.Range(1, 3).Select(level => Node.With<UIGameEventPrizeDisplay>($"Prize {level}")),
    ];

    public void Show(GameEventComponent scope)
    {
        foreach (var (index, display) in _prizes.Index())
        {
            // Null past the end of the list: with two rewards the third card is hidden.
            var prize = scope.Rewards.ElementAtOrDefault(index);
            display.SetActive(prize != null);
            if (prize == null)
                continue;
            // Set comes before the mark, as it leaves the mark alone. The index counts from 0 and
            // the level from 1.
            display.Set(prize, level: index + 1);
            // Reaching the threshold exactly is enough: 100 points meet a need of 100.
            if (scope.Points >= prize.PointsNeeded)
                display.MarkReached();
            else
                display.MarkDefault();
        }
    }

    protected override Node Build() => Ui.Column(Theme.SmallGap, [.. _prizes.Select(prize => prize.Node)]);
}
