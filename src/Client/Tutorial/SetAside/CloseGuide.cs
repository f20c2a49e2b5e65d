namespace tovo.Tutorial;

/// <summary>A press on its node closes the current quest guide.</summary>
public sealed class CloseGuide : Component
{
    protected override void OnUpdate()
    {
        if (Pointer.WentDown && Pointer.PressedOn == Node)
            GameManager.Instance.uiScripts.uiOnboardingHolder.currentGuide?.CloseGuide();
    }
}
