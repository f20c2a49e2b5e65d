namespace Zund.Engine;

/// <summary>A button that is on or off. It reports changes made by code too, and its state once when it starts.</summary>
public class Toggle : Button
{
    private bool _isOn;

    public Listeners<bool> Changed { get; } = new();

    /// <summary>Shown only while the toggle is on.</summary>
    public Node? OnLook
    {
        get;
        set
        {
            field = value;
            ShowLook();
        }
    }

    /// <summary>Shown only while the toggle is off.</summary>
    public Node? OffLook
    {
        get;
        set
        {
            field = value;
            ShowLook();
        }
    }

    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Members.Remove(this);
            field = value;
            value?.Members.Add(this);
        }
    }

    public bool IsOn
    {
        get => _isOn;
        set => Set(value, notify: true);
    }

    public override bool HasHandler => true;

    public void SetSilently(bool isOn) => Set(isOn, notify: false);

    public override void Click()
    {
        IsOn = !IsOn || Group is { AllowsNone: false };
        base.Click();
    }

    protected override void OnStarted() => Report(Changed, IsOn);

    protected override void OnDestroyed() => Group = null;

    private void Set(bool isOn, bool notify)
    {
        if (isOn == _isOn)
            return;
        _isOn = isOn;
        ShowLook();
        if (isOn && Group != null)
        {
            foreach (var other in Group.Members.Where(member => member != this).ToList())
                other.Set(false, notify);
        }
        if (notify)
            Report(Changed, isOn);
    }

    private void ShowLook()
    {
        OnLook?.SetActive(_isOn);
        OffLook?.SetActive(!_isOn);
    }
}
