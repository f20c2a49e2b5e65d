/*
 * Heads a war event with a title, an explanation and a button to the other kingdom. Build creates
 * both explanations, and SetupVisuals shows the one that fits the state of the war.
 */
namespace tovo.Events;

/// <summary>The two kingdoms of a war, and the way to the other one.</summary>
public sealed class UIGameEventHeader : UIGameEventBlock
{
    private Label titleLabel = null!;
    private Button gotoButton = null!;
    private Node defaultHolder = null!;
    private Node killHolder = null!;

    public void SetupVisuals(string? title, string? buttonTitle, Action onClick, bool isKillState)
    {
        // A null title or button text leaves the present one in place, so a caller can change one
        // without knowing the other.
        titleLabel.Text = title ?? titleLabel.Text;
        gotoButton.Caption().Text = buttonTitle ?? gotoButton.Caption().Text;
        gotoButton.Clicked.Set(onClick);
        // The two holders are switched as opposites, so exactly one explanation is seen.
        killHolder.SetActive(isKillState);
        defaultHolder.SetActive(!isKillState);
    }

    protected override Node Build() =>
        Theme.Slate(
            titleLabel = Theme.Heading().Centered(),
            defaultHolder = Explanation("event_kingdoms", "KvkContestDescription"),
            killHolder = Explanation("attack_icon", "KvkKillDescription"),
            gotoButton = Theme.Button(out _, tone: Tone.Blue).Named("Go To Kingdom")
        );

    private static Node Explanation(string icon, string term) =>
        Ui.Row(Theme.Gap, Theme.Icon(icon, 130), Theme.Body(term).Grow());
}
