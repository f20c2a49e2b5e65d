namespace tovo.Events;

/// <summary>The stack of cards that takes the place of toasts in the arena: each new report, and each elimination.</summary>
public sealed partial class ArenaQuickReports : View
{
    private Node reportsParentObject = null!;

    protected override Node Build() => reportsParentObject = Ui.Column(8);

    protected override void OnEnabled()
    {
        reportsParentObject.DestroyChildren();
        WhileEnabled(
            () => UIBattleRoyaleViewTopMenu.OnShowArenaMessageEvent += handleNewMessage,
            () => UIBattleRoyaleViewTopMenu.OnShowArenaMessageEvent -= handleNewMessage
        );
    }

    private void handleNewMessage(string text) => Node.With<ArenaQuickMessage>().In(reportsParentObject).Set(text);
}
