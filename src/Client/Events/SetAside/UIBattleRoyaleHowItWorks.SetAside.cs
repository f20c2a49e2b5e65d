namespace tovo.Events;

// What nothing calls now.
public sealed partial class UIBattleRoyaleHowItWorks
{
    public void SetTexturesNull() => uiTextures.ForEach(slot => slot.Sprite = null);
}
