/*
 * Asks the server about the embassy at one map position, and lets the player choose troops if
 * there is room. ShowReinforceModal stores the position before it shows the node, because
 * OnEnabled asks with it at once. An accepted reply goes to Show, which sets the button and keeps
 * the free room for ChooseTroops. While the modal is open, changes to marches or to the alliance
 * repeat the question.
 */
namespace tovo.Alliances;

/// <summary>Asks how full a castle's embassy or a wonder is, before troops are chosen to reinforce it.</summary>
public sealed class UIReinforceStatusModal : View
{
    private ProgressBar progressBar = null!;
    private Button sendReinforcementsButton = null!;
    private Node noEmbassyState = null!;
    private Node embassyState = null!;
    private Label _advice = null!;
    private Vector2 targetCoordinates;
    /// <summary>
    /// How many more troops fit. Show writes it, so it belongs to the last accepted reply that had
    /// an embassy.
    /// </summary>
    private uint _room;

    /// <summary>Whether the player's troops stand there, or are on their way to.</summary>
    public static bool HasSentReinforcements(Vector2 coords) =>
        GameManager.Instance.PlayerMarchesInfo.Any(march =>
            march.MarchType == March.Type.Reinforce && march.CoordFinish == coords
        ) || Game.Instance.ActiveReinforcements.Values.Any(reinforcement => reinforcement.GridPosition == coords);

    public void ShowReinforceModal(Vector2 coordinates)
    {
        // Must come before the node is shown, or the question would go out for the previous
        // target.
        targetCoordinates = coordinates;
        UIModal.Instance.HideExistingAndShow(Node);
    }

    /// <summary>
    /// ChooseTroops is handed over as a callback and is not called here. The map target goes along
    /// only when the window history is empty.
    /// </summary>
    public void ShowSendReinforcementsWindow() =>
        UIManager.Instance.OnUserTryCreateMarch(
            ChooseTroops,
            MarchPanelWindowScript.CreateMarchType.Other,
            UIWindow.History.Count == 0 ? MarchTarget.At(targetCoordinates) : null
        );

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("ReinforceWindowTitle"),
            () => UIModal.Instance.Hide(Node),
            Theme
                .Banner("building_meadow", height: 380)
                .With(Ui.Image(BuildingPicture.Of(BuildingsTypes.EMBASSY, 15)).Cover(14)),
            embassyState = Theme.Well(
                Theme.Strong("ReinforceCapacity").Centered(),
                progressBar = Theme.ProgressBar(Tone.Blue),
                _advice = Theme.Body("ReinforceAdvice").FontSize(30).Centered()
            ),
            noEmbassyState = Theme.Advice(Theme.Body("ReinforceNoEmbassy")).Hidden(),
            sendReinforcementsButton = Theme.Button("ReinforceChooseTroops", ShowSendReinforcementsWindow)
        );

    protected override void OnEnabled()
    {
        // Off until a reply arrives, because _room may still hold the number of an earlier target.
        sendReinforcementsButton.Interactable = false;
        // The player's own troops may arrive there or be called back.
        WhileEnabled(GameManager.UpdateActiveMarchesViews.Subscribe(Ask));
        // Its lord may leave the alliance.
        WhileEnabled(GameManager.AllianceChanged.Subscribe(Ask));
        Ask();
    }

    private void Ask() =>
        Server.Ask(
            this,
            response =>
                RequestManager.Instance.CheckTargetEmbassy(
                    (uint)targetCoordinates.X,
                    (uint)targetCoordinates.Y,
                    response
                ),
            accepted: reply => Show(new EmbassyBuildingDetails(reply)),
            refused: refusal =>
            {
                // Ask also runs as a refresh, when an earlier reply may have turned the button on,
                // so a refusal turns it off again.
                sendReinforcementsButton.Interactable = false;
                Server.Explain(refusal);
            }
        );

    private void ChooseTroops() => MilitaryManager.ShowReinforceWindow(targetCoordinates.X, targetCoordinates.Y, _room);

    private void Show(EmbassyBuildingDetails embassy)
    {
        // Level 0 stands for no embassy, and the note then takes the place of the capacity bar.
        embassyState.SetActive(embassy.Level != 0);
        noEmbassyState.SetActive(embassy.Level == 0);
        if (embassy.Level == 0)
            return;
        var hasSent = HasSentReinforcements(targetCoordinates);
        var received = embassy.TotalReinforcementsReceived.Value;
        // The subtraction is unsigned and would wrap round below zero, so the received troops are
        // capped at the capacity first. A capacity of 1000 with 300 received leaves 700; with 1200
        // received it leaves 0.
        _room = embassy.TroopCapacity - Math.Min(embassy.TroopCapacity, received);
        // Both conditions are needed: a target that already has the player's troops, there or on
        // their way, is closed to more even when it has room.
        sendReinforcementsButton.Interactable = !hasSent && _room > 0;
        _advice.Term = hasSent ? "ReinforceAlreadySent" : "ReinforceAdvice";
        progressBar.Show(received, embassy.TroopCapacity);
    }
}
