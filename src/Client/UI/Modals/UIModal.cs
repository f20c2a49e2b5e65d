/*
 * Keeps the open modals in modalHistory, the frontmost last, and in _withOverlay those that asked
 * for the dark overlay. Show and Hide start routines that act at the frame's end and after any
 * delay, whereas HideAll and HideLast act at once. Closing goes through Remove, which keeps both
 * collections, the node and IsModalOpen in step; the overlay is then set separately, by
 * RestoreOverlay or by HideAll itself.
 */
namespace tovo.UI;

/// <summary>The stack of modals above the windows and screens. Showing and hiding wait for the end of the frame.</summary>
public sealed class UIModal : global::Singleton<UIModal>
{
    private const float OverlayAlpha = 0.7f;
    private const float FadeTime = 0.2f;

    private readonly List<Node> modalHistory = [];
    private readonly HashSet<Node> _withOverlay = [];

    public ReactiveProperty<bool> IsModalOpen { get; } = new();
    public bool HasDisplayedModals => modalHistory.Count > 0;

    private static Node modalOverlay => GameManager.Instance.uiModals.modalOverlay;

    public void Show(Node? view, float delay = 0, bool useOverlay = true) =>
        StartRoutine(IShow(view, delay, useOverlay));

    /// <summary>
    /// The open modals close immediately, but the new one comes at the frame's end at the earliest,
    /// so for a moment none is open.
    /// </summary>
    public void HideExistingAndShow(Node? view, float delayModal = 0, bool darkOverlay = true)
    {
        HideAll();
        Show(view, delayModal, darkOverlay);
    }

    public void Hide(Node? go, float delay = 0) => StartRoutine(IHide(go, delay));

    public IEnumerator IHide(Node? go, float delay)
    {
        yield return Wait.EndOfFrame;
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // With a null node nothing is closed and only the overlay is brought up to date.
        if (go != null)
        {
            Remove(go);
            if (!HasDisplayedModals)
                GameManager.Instance.ReopenTilePopup(GameManager.Instance.ExecuteAfterHideAll);
        }
        RestoreOverlay();
    }

    public void HideAll()
    {
        // Remove takes the first entry out of the list, which is what ends this loop.
        while (modalHistory is [var first, ..])
            Remove(first);
        // The queued action is dropped here, not run; only IHide passes it on, when the last modal
        // has closed.
        GameManager.Instance.ExecuteAfterHideAll = GameManager.QueueAction.None;
        modalOverlay.SetActive(false);
    }

    public void HideLast()
    {
        if (modalHistory is not [.., var last])
            return;
        Remove(last);
        RestoreOverlay();
    }

    private IEnumerator IShow(Node? view, float delay, bool useOverlay)
    {
        yield return Wait.EndOfFrame;
        var wasInCityView = GameManager.inCityView;
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // The wait may have outlasted its reason: the city view was entered or left, the node was
        // destroyed, or there is no player any more.
        if (wasInCityView != GameManager.inCityView || !view.IsAlive() || IsTooLateFor(view))
            yield break;

        if (useOverlay)
        {
            _withOverlay.Add(view);
            // An overlay that is already up only moves forward; fading it in again would make the
            // screen flash.
            if (modalOverlay.Active)
                modalOverlay.MoveToFront();
            else
                FadeIn(modalOverlay, OverlayAlpha);
            modalOverlay.SetActive(true);
        }
        else
            modalOverlay.SetActive(_withOverlay.Count > 0);
        // Taken out before it is added, so a view shown twice is listed once, at the end.
        modalHistory.Remove(view);
        modalHistory.Add(view);
        IsModalOpen.Value = true;
        // Or the first Escape would end the typing beneath it.
        TextField.Focused?.Blur();
        view.SetActive(true);
        FadeIn(view, 1);
        // Only its picture grows, so that its buttons are in their places for whoever knows them by heart.
        var box = view.Widget;
        Tween
            .To(() => box.DrawnScale, scale => box.DrawnScale = scale, 1, FadeTime)
            .From(0.8f)
            .SetEase(Ease.InSine)
            .SetTarget(view);
    }

    // Only the general messages do without a player.
    private static bool IsTooLateFor(Node view) =>
        GameManager.IsWithoutPlayer
        && view.Get<UIGeneralModal>() == null
        && view.Get<UIGeneralModalWithConfirmation>() == null;

    private static void FadeIn(Node node, float alpha)
    {
        node.MoveToFront();
        node.KillTweens();
        node.Opacity(0).Fade(alpha, FadeTime);
    }

    // It lies just under the frontmost of the modals that asked for it.
    private void RestoreOverlay()
    {
        // With A, B and C open and only B wanting the overlay, front is 1: the overlay moves to
        // the front, then B and C over it, which leaves A beneath. If none wants it, the result is
        // -1 and the overlay is switched off.
        var front = modalHistory.FindLastIndex(_withOverlay.Contains);
        modalOverlay.SetActive(front >= 0);
        if (front < 0)
            return;
        modalOverlay.MoveToFront();
        modalHistory[front..].ForEach(view => view.MoveToFront());
    }

    private void Remove(Node view)
    {
        _withOverlay.Remove(view);
        modalHistory.Remove(view);
        view.SetActive(false);
        IsModalOpen.Value = HasDisplayedModals;
    }
}
