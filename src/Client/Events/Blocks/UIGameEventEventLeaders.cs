namespace tovo.Events;

/// <summary>A short list under a heading, with a button to the whole of it: at first, the prizes of the first rank.</summary>
public class UIGameEventEventLeaders : UIGameEventBlock
{
    public UIGameEventRewardDisplay rewardDisplay { get; } = Node.With<UIGameEventRewardDisplay>();

    protected Label titleLabel { get; } = Theme.Heading();
    protected Label subtitleLabel { get; } = Theme.Body();
    protected Label footerLabel { get; } = Theme.Caption();
    protected Button button { get; private set; } = null!;

    protected virtual string ButtonTerm => "EventViewAllPrizes";

    /// <summary>A text that is null stays as it is.</summary>
    public void SetupVisuals(string? title, string? subtitle, string? footer, Action onClick)
    {
        titleLabel.Text = title ?? titleLabel.Text;
        subtitleLabel.Text = subtitle ?? subtitleLabel.Text;
        footerLabel.Text = footer ?? footerLabel.Text;
        button.Clicked.Set(onClick);
    }

    protected override Node Build() =>
        Theme.Well(
            titleLabel.Centered(),
            subtitleLabel.Centered().Balanced(),
            rewardDisplay,
            footerLabel.Centered().Balanced(),
            button = Theme.Button(ButtonTerm, tone: Tone.Blue)
        );
}
