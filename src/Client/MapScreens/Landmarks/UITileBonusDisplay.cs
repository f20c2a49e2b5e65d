namespace tovo.MapScreens;

/// <summary>The city HUD's place for a landmark's bonus. Nothing fills it, so it keeps itself hidden.</summary>
public sealed class UITileBonusDisplay : View
{
    private Node displayElements = null!;

    protected override void OnEnabled() => StartRoutine(HideElements());

    protected override void OnDisabled() => displayElements.SetActive(false);

    protected override Node Build() =>
        displayElements = Theme
            .Pill(Theme.Icon("icon_star", 44), Theme.Strong("Bonus"))
            .Anchor(Align.Top, 0, -240)
            .Hidden();

    private IEnumerator HideElements()
    {
        if (Game.Instance.HasUser)
            yield return Wait.EndOfFrame;
        displayElements.SetActive(false);
    }
}
