namespace tovo.Heroes;

/// <summary>A slot that the battle-royale lord lacks. It only explains itself.</summary>
public sealed class UIHeroItemUnavailable : View
{
    protected override Node Build() =>
        Ui.Button(
                Ui.Stack(Node.With<UIHeroItem>().Do(slot => slot.SetItemNotAvailable()).IgnoresInput()),
                OnUnavailableItemClick
            )
            .BlocksInput();

    private static void OnUnavailableItemClick() =>
        UINotification.Instance.ShowTerms("FeatureUnavailable", "BattleRoyaleSlotLocked");
}
