namespace tovo.UI;

/// <summary>Tells the game manager whether the city or a map was shown last.</summary>
public class UIMainView : Component
{
    protected override void OnEnabled() => GameManager.activeView = Node;
}
