/*
 * Shows the last selected march with its owner, destination and time left, and offers recall and
 * speed-up. Selected is read afresh at each use, so the dialog follows the selection. Describe
 * refreshes the texts and buttons, while OnUpdate runs the countdown and closes the dialog once
 * the march or its record is gone.
 */
namespace tovo.Marches;

/// <summary>The older dialog for the selected march, which <see cref="UIMarchDetailsMenu"/> has replaced.</summary>
public sealed class MarchDetailsWindow : View
{
    private Label userNameLabel = null!;
    private Label destinationCoordinatesLabel = null!;
    private Label timeLeftLabel = null!;
    private Node myUserButtonsContainer = null!;
    private Node marchRecallButton = null!;
    private Node speedUpButton = null!;

    private static March? Selected => GameManager.Instance.LastSelectedMarch;

    public void StartMarchRecall()
    {
        if (Selected is { } march)
            OwnMarches.AskToRecall(march.ID, isInBattle: false);
    }

    public void ShowMarchSpeedUps()
    {
        // The dialog stays open if the speed-ups could not be opened.
        if (Selected is { } march && OwnMarches.OpenSpeedUps(march.ID))
            Close();
    }

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("March"),
            Close,
            Theme.Banner("march_road"),
            Theme.Well(
                userNameLabel = Theme.Strong().Plain(),
                destinationCoordinatesLabel = Theme.Body(),
                timeLeftLabel = Theme.Body()
            ),
            myUserButtonsContainer = Theme.Buttons(
                marchRecallButton = Theme.Button("Recall", StartMarchRecall, Tone.Red),
                speedUpButton = Theme.Button("SpeedUp", ShowMarchSpeedUps)
            )
        );

    protected override void OnEnabled() => KeepUpToDate(Describe);

    private void Describe()
    {
        // Without a record the old texts stay; OnUpdate closes the dialog in that case.
        if (Selected?.CacheResource is not { } record)
            return;
        myUserButtonsContainer.SetActive(record.Owner == March.MarchOwner.User);
        // A march on its way home cannot be recalled, nor can a rally or a march joining one. The
        // joining march can still be sped up.
        marchRecallButton.SetActive(
            !record.MarchType.IsReturning() && record.MarchType is not (March.Type.Rally or March.Type.RallyJoin)
        );
        speedUpButton.SetActive(record.MarchType != March.Type.Rally);
        userNameLabel.Text = Localization.Fact("March", record.UserName);
        destinationCoordinatesLabel.Text =
            $"{Localization.Get("Destination")} {OwnMarches.Coordinates(record.CoordFinish)}";
    }

    protected override void OnUpdate()
    {
        // One is added to the time left, so 0.4 remaining is written from 1.4.
        if (Selected is { CacheResource: not null } march)
            timeLeftLabel.Text = OwnMarches.TimeLeftText(march.TimeLeft + 1);
        else
            Close();
    }

    private void Close() => UIModal.Instance.Hide(Node);
}
