namespace tovo.UI;

/// <summary>
/// The HUD's gifts and offers, one below the other. An upright window shows only one of them and folds the others away,
/// so that they leave the city in sight.
/// </summary>
/// <param name="offers">Each with whether it has something to collect, which gives it the place of the one.</param>
public sealed class FoldingOffers(params (Node Node, Func<bool> Waits)[] offers) : View
{
    private UIProgressBarGroupButton _fold = null!;
    private Node[] _places = [];
    private bool _isOpen;
    private (int Others, bool IsOpen) _labelled;

    /// <summary>Whether some are hidden.</summary>
    public bool IsFolded => _fold.Node.Active && !_isOpen;

    protected override Node Build()
    {
        _fold = Node.With<UIProgressBarGroupButton>("More Offers").OnClick(() => _isOpen = !_isOpen).Hidden();
        _places = Array.ConvertAll(offers, offer => Ui.Stack(offer.Node));
        return Ui.Column(Theme.SmallGap, [.. _places, _fold]).AlignChildren(Align.Center);
    }

    // The offers come and go by themselves, and must run on while they are folded away.
    protected override void OnLateUpdate()
    {
        var (made, first) = (0, -1);
        for (var i = 0; i < _places.Length; i++)
        {
            if (_places[i].Widget.NaturalWidth <= 0)
                continue;
            made++;
            if (first < 0 || (offers[i].Waits() && !offers[first].Waits()))
                first = i;
        }
        var folds = !Screen.IsWide && made > 1;
        for (var i = 0; i < _places.Length; i++)
            Show(_places[i], !folds || _isOpen || i == first);
        Label(folds ? made - 1 : 0);
    }

    private static void Show(Node place, bool shown)
    {
        place.Widget.IsAnchored = !shown;
        var panel = place.GetOrAdd<Panel>();
        (panel.Alpha, panel.BlocksInput) = (shown ? 1 : 0, shown);
    }

    private void Label(int others)
    {
        if (_labelled == (others, _isOpen))
            return;
        _labelled = (others, _isOpen);
        _fold.SetActive(others > 0);
        _fold.Show(_isOpen ? "" : $"+{others}", _isOpen);
    }
}
