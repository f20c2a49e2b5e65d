namespace tovo.UI;

/// <summary>The collected amount that pops up over a building or a tile and floats away. It is hidden in between.</summary>
public sealed class ShowCollectRewardAmount : View
{
    private Label _collectedAmountLabel = null!;
    private Tween? _floating;

    /// <summary>The heights are in the units of the canvas that this hangs under.</summary>
    public void ShowCollectedAmount(int amount, float startLocalPos, float endLocalPos)
    {
        if (amount < 1)
            return;
        _floating?.Kill();
        SetActive(true);
        var label = _collectedAmountLabel.Offset(0, startLocalPos).Scale(1).Opacity(0);
        label.Text = Utils.FormatNumber(amount);
        _floating = Tween
            .Sequence()
            .AppendInterval(0.3f)
            .Append(label.Fade(1, 0.2f))
            .Append(label.Node.PunchScale(new Vector3(0.6f), 0.4f).SetEase(Ease.OutExpo))
            .AppendInterval(0.5f)
            .Append(label.TweenOffset(new Vector2(0, endLocalPos), 0.5f).SetEase(Ease.InOutBack))
            .Join(label.Fade(0, 0.4f).SetDelay(0.2f))
            .SetTarget(Node)
            .OnComplete(() =>
            {
                label.Offset(0, startLocalPos);
                SetActive(false);
            });
    }

    protected override Node Build()
    {
        this.IgnoresInput().Hidden();
        return _collectedAmountLabel = Theme
            .Outlined()
            .FontSize(56)
            .Tint(Palette.BrightGold)
            .Outline(5, Palette.Outline)
            .OneLine()
            .Anchor(Align.Center);
    }
}
