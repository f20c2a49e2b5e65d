namespace tovo.Events;

// What nothing calls now.
public sealed partial class UIBattleRoyaleViewTopMenu
{
    public bool IsAnimatingFade => _fade is { IsDone: false };
}
