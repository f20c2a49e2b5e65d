namespace tovo.MapScreens;

/// <summary>How much of one resource a caravan is to carry.</summary>
public sealed class UIResourceSelector(int type, UISendResources sendResourcesWindow) : View
{
    private const float DisabledAlpha = 0.4f;

    private Slider slider = null!;
    private TextField input = null!;

    /// <summary>One of <see cref="ResourcesTypes"/>.</summary>
    public int resourceType => type;

    /// <summary>The amount chosen.</summary>
    public int currentSliderValue { get; private set; }

    public int maxResources =>
        (int)Math.Clamp((long)Game.Instance.getResource(type).Amount, 0, UISendResources.GetMaxResources());

    /// <summary>Takes an exact amount, which the slider only illustrates. The window is not told.</summary>
    public void Show(int amount)
    {
        Choose(amount);
        input.SetSilently(Utils.FormatNumber(amount));
        CheckSliderState();
    }

    /// <summary>The stock has changed. What the player has chosen stays as far as it lasts.</summary>
    public void FollowStock()
    {
        if (currentSliderValue > maxResources)
            input.SetSilently(Utils.FormatNumber(maxResources));
        Choose(Math.Min(currentSliderValue, maxResources));
        CheckSliderState();
    }

    public void CheckSliderState() => ToggleSliderState(maxResources != 0);

    public void ToggleSliderState(bool enabled)
    {
        slider.Interactable = input.Interactable = enabled;
        Node.Opacity(enabled ? 1 : DisabledAlpha);
    }

    protected override void OnEnabled() => Show(0);

    protected override Node Build()
    {
        input = Theme.NumberField(260).Named("Amount " + ResourcesTypes.stringId[type]);
        input.Changed.Add(_ => CheckSliderInput());
        input.EditEnded.Add(_ => SetSliderInput());
        return Theme.CardRow(
            Theme.Icon(ResourcesTypes.IconOf(type), 96),
            Ui.Column(
                    0,
                    Theme.Strong().Worded(() => ResourcesTypes.GetLocalizedResourceName(type)).FontSize(30),
                    slider = Theme.Slider(SetResourceSlider).Named("Slider " + ResourcesTypes.stringId[type])
                )
                .Grow(),
            input
        );
    }

    private void SetResourceSlider(float share)
    {
        currentSliderValue = (int)((double)maxResources * share);
        input.SetSilently(Utils.FormatNumber(currentSliderValue));
        CheckSliderState();
        sendResourcesWindow.UpdateResources(this);
    }

    // The amount counts as it is typed, so that the send button need not wait for Enter.
    private void CheckSliderInput()
    {
        Choose((int)Math.Min(input.Number, maxResources));
        if (input.Text != "" && (input.Number == 0 || input.Number > maxResources))
            input.SetSilently($"{currentSliderValue}");
        sendResourcesWindow.UpdateResources(this);
    }

    private void SetSliderInput() => Show(currentSliderValue);

    private void Choose(int amount)
    {
        currentSliderValue = amount;
        slider.SetSilently(amount > 0 ? (float)amount / Math.Max(amount, maxResources) : 0);
    }
}
