/*
 * Keeps one warning button per incoming march and shows them in turn at one place on the HUD. A
 * change in the number of marches adds and removes buttons, and the control is shown while any
 * remain. When the visible button ends its pulse, its event moves crtIndex to the next one. A
 * click on the shared control goes to the button at crtIndex.
 */
namespace tovo.UI;

/// <summary>A warning on the HUD for each march that comes at the player. They take turns, a pulse each.</summary>
public sealed class IncomingMarchesWarningArea : View
{
    private readonly List<IncomingMarchesWarningButton> activeWarnings = [];
    private int crtIndex;
    private Node _control = null!;
    private Node _faces = null!;

    private static ReactiveCollection<IncomingMarch> Marches => GameManager.Instance.PlayerIncomingMarches;

    public void OnButtonAnimationFinished()
    {
        // ElementAtOrDefault gives null for an index past the end, which happens when the last
        // button was shown and has just been removed.
        activeWarnings.ElementAtOrDefault(crtIndex)?.SetActive(false);
        // Wraps around: with 3 warnings the index goes 0, 1, 2, 0. An empty list sets it to 0, so
        // the next warning to arrive is shown at once.
        crtIndex = activeWarnings.Count > 0 ? (crtIndex + 1) % activeWarnings.Count : 0;
        activeWarnings.ElementAtOrDefault(crtIndex)?.SetActive(true);
    }

    // They share one control: a press on one that had only just come up would not count.
    protected override Node Build() =>
        _control = Theme.HudButton(_faces = Ui.Stack().Size(120), "HudIncoming", OnClick, isBacked: true).Node.Hidden();

    /// <summary>
    /// Changes within a march do not alter the count and so cause no work here.
    /// </summary>
    protected override void OnCreated() =>
        WhileAlive(Marches.ObserveCountChanged().Subscribe(_ => OnUpdateIncomingMarches()));

    private void OnUpdateIncomingMarches()
    {
        AddNewWarnings();
        RemoveOldWarnings();
        _control.SetActive(activeWarnings.Count > 0);
    }

    private void OnClick() => activeWarnings.ElementAtOrDefault(crtIndex)?.OnClick();

    private void AddNewWarnings()
    {
        // The filter runs lazily while buttons are being added, so two marches with the same id
        // get a single button.
        foreach (
            var march in Marches.Where(march => !activeWarnings.Exists(button => button.attachedMarch.Id == march.Id))
        )
        {
            var button = Node.With<IncomingMarchesWarningButton>().Hidden().In(_faces);
            button.Setup(march);
            button.OnAnimationFinished += OnButtonAnimationFinished;
            // True for the first warning of an empty list, where both are 0; later ones wait
            // hidden for their turn.
            button.SetActive(crtIndex == activeWarnings.Count);
            activeWarnings.Add(button);
        }
    }

    private void RemoveOldWarnings()
    {
        // FindAll returns a separate list, so buttons can be removed from activeWarnings inside
        // the loop.
        foreach (
            var button in activeWarnings.FindAll(button => Marches.All(march => march.Id != button.attachedMarch.Id))
        )
        {
            var position = activeWarnings.IndexOf(button);
            activeWarnings.RemoveAt(position);
            button.Node.DetachAndDestroy();
            // Removing an earlier button shifts the rest down by one: if 2 is shown and 0 goes,
            // the shown one is now at 1. If the shown one itself goes, the turn passes on, so the
            // place is not left empty.
            if (position < crtIndex)
                crtIndex--;
            else if (position == crtIndex)
                OnButtonAnimationFinished();
        }
    }
}
