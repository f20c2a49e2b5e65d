namespace tovo.Events;

/// <summary>The way into the battle royale.</summary>
public sealed class UIGameEventBattleRoyaleEnter : UIGameEventBlock
{
    private Button buttonEnter = null!;
    private Label buttonEnterLabel = null!;

    public void SetupVisuals(Action onClickEnter, string labelString)
    {
        buttonEnter.Clicked.Set(onClickEnter);
        buttonEnterLabel.Text = labelString;
    }

    protected override Node Build() =>
        Theme.Card(
            Ui.Row(Theme.Gap, Theme.Icon("event_arena", 140), Theme.Body("ArenaEventInvitation").Grow()),
            Theme.Buttons(
                // TODO(arena): buttonHowItWorks, which opens the rules panel, and the loading of that panel's pictures
                Theme.Button("EventHowItWorks", GameManager.Instance.ShowComingSoonNotification, Tone.Blue),
                buttonEnter = Theme.Button(out buttonEnterLabel).Named("Enter Arena")
            )
        );
}
