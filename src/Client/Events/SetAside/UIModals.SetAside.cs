namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIModals
{
    public UIBattleRoyaleResultModal battleRoyaleResultModal => Modal<UIBattleRoyaleResultModal>();
}
