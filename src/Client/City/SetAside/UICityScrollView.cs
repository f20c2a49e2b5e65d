namespace tovo.City;

/// <summary>The older, scrolling city window. It hands the history back, so that going back never stops at it.</summary>
public sealed class UICityScrollView : Component
{
    protected override void OnEnabled() => StartRoutine(HandBack());

    private IEnumerator HandBack()
    {
        yield return Yielders.EndOfFrame;
        if (UIWindow.current == Node)
            UIWindow.current = GameManager.Instance.uiWindows.cityView;
    }
}
