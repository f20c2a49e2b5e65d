namespace tovo.Troops;

/// <summary>Keeps the barracks' list filled while its tab shows.</summary>
public sealed class UITroopsTabContent(UIBarracksWindow barracks) : Component
{
    protected override void OnEnabled()
    {
        barracks.SetBarracks();
        WhileEnabled(GameManager.StateChanged.Subscribe(barracks.SetBarracks));
    }

    protected override void OnDisabled() => barracks.ClearView();
}
