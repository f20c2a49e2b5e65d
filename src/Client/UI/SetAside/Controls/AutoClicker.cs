/*
 * Repeats a search that gathers button nodes, picks one at random and clicks the button that a hit
 * test finds at its centre. An open modal takes the place of the main interface and the city as
 * the area searched, and an active loading overlay skips the turn. The repeat is cancelled on
 * disabling.
 */
namespace tovo.UI;

/// <summary>Plays by itself for soak tests: taps a random button now and then, only in the modal while one is open.</summary>
public sealed class AutoClicker(Node MainUI, Node CityView, Node Modals, Node LoadingOverlay) : Component
{
    /// <summary>
    /// Set as soon as a node is picked, even if no click follows.
    /// </summary>
    public Node? LastObjectClicked { get; private set; }
    public float TimeInterval { get; init; } = 1;

    public bool SomethingIsLoading() => LoadingOverlay.Active;

    public bool ModalIsOn() => Modals.Children.Any(child => child.Active);

    public static void GetListOfTappableObjects(Node root, List<Node> list)
    {
        if (root.Active)
            list.AddRange(root.Subtree().Where(node => node.Get<Button>() != null));
    }

    protected override void OnEnabled() => Repeat(StartSearch, 0.001, TimeInterval);

    protected override void OnDisabled() => CancelInvoke(StartSearch);

    private void StartSearch()
    {
        if (SomethingIsLoading())
            return;
        List<Node> candidates = [];
        foreach (var root in ModalIsOn() ? [Modals] : new[] { MainUI, CityView })
            GetListOfTappableObjects(root, candidates);
        if (candidates.Count == 0)
            return;
        LastObjectClicked = Rng.Pick(candidates);
        // The hit test decides who is clicked, so a covered button is not pressed through what
        // lies over it.
        if (
            HitTest.Receiver(HitTest.At(LastObjectClicked.Widget.ScreenRect.Center))?.Get<Button>() is
            { IsUsable: true } hit
        )
            hit.Click();
    }
}
