namespace tovo.UI;

/// <summary>A resource's amount in the header. It counts down at once, and up when the collected icons have landed.</summary>
public sealed class ResourceCounter(int resourceType, string sprite) : View
{
    private const float CountTime = 0.5f;
    private const float RiseDelay = 1.5f;

    private Label _label = null!;
    private long _shown;
    private long _target;
    private bool _isRiseDue;
    private bool _isNew;
    private Tween? _count;

    public int ResourceType => resourceType;
    public Image Icon { get; private set; } = null!;
    public string Text => _label.Text;

    /// <summary>Another player's amounts are no start to count from: his first ones are shown at once.</summary>
    public void BeginAnew() => _isNew = true;

    public void CountTo(ulong amount)
    {
        var target = (long)amount;
        if (_isNew)
        {
            _isNew = false;
            CancelInvoke(Rise);
            _count?.Kill();
            (_target, _isRiseDue) = (target, false);
            Show(target);
            return;
        }
        if (target == _target)
            return;
        (_target, var fell) = (target, target < _target);
        if (target <= _shown || (fell && !_isRiseDue))
            Count();
        else if (!_isRiseDue)
        {
            // Later rises join this one, so that a stream of them cannot hold the label still.
            _isRiseDue = true;
            Invoke(Rise, RiseDelay);
        }
    }

    protected override Node Build() =>
        Ui.Stack(
                Ui.Stack(_label = Theme.Outlined(text: "0").FontSize(28).OneLine())
                    .Pad(44, 0, 12)
                    .Margin(left: 16)
                    .Height(50)
                    .FillWidth()
                    .Background("hud_inset"),
                Icon = Theme.Icon(sprite, 64).Anchor(Align.Left).Pivot(Align.Center).Offset(30, 0)
            )
            .Height(64);

    private void Rise()
    {
        _isRiseDue = false;
        Count();
    }

    private void Count()
    {
        _count?.Kill();
        if (_target != _shown)
            _count = Tween.Count(() => _shown, Show, _target, CountTime).SetTarget(Node);
    }

    private void Show(long value)
    {
        _shown = value;
        _label.Worded(() => Utils.FormatNumberKilo(value));
    }
}
