namespace tovo.UI;

/// <summary>Tells the game manager which game mode's view is up.</summary>
public sealed class UIMainGameView : Component
{
    protected override void OnEnabled() => GameManager.activeGameModeView = Node;
}
