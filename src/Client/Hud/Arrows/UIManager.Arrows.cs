namespace tovo.UI;

// Each arrow shows a moment after it is asked for, in place of the last one.
public partial class UIManager
{
    private const float GuideArrowDelay = 0.2f;
    private const float GuideArrowHeight = 110;

    private GuideArrow? _activeGuideArrow;
    private bool _showArrowParticles = true;
    private int _withdrawals;

    public GuideArrow? ActiveGuideArrow => _activeGuideArrow.IsAlive() ? _activeGuideArrow : null;

    public bool CanShowGuideArrow => !ScaleButtonIsPressed && ScreenManager.GetActiveWindows() == 0;

    private Node _safeArea => GameHeader.Node.GetInParents<Canvas>()!.Node;

    /// <param name="place">What to point at, if it is not the target itself.</param>
    public void AddGuideArrow(Node target, Func<Rect>? place = null) =>
        ReplaceArrow(
            target,
            () =>
            {
                var arrow = NewArrow(target, Align.Top);
                arrow.ToggleParticles(_showArrowParticles);
                if (place != null)
                    arrow.StandOver(place());
                else if (target == Sights.BuildButton)
                    arrow.StandAtCorner(hasCount: true);
                else if (target == Sights.SearchButton || target == GameFooter.SwitchViewButton)
                    arrow.StandAtCorner(hasCount: false);
                else
                    arrow.KeepOffContent(target);
                // A list would cut off the arrow above its first row, and cover the one below a tab.
                if (target.GetInParents<ScrollView>() != null || target.Get<Toggle>() != null)
                    arrow.SortAt(target.GetInParents<Canvas>()!.Order + 1);
                arrow.EndOnClick(target.Get<Button>());
            }
        );

    /// <summary>The choice also holds for other arrows of the next half second.</summary>
    public void AddGuideArrow(Node target, bool showParticles)
    {
        _showArrowParticles = showParticles;
        AddGuideArrow(target);
        Invoke(() => _showArrowParticles = true, 0.5);
    }

    /// <summary>Points at the middle of the screen, whatever the position.</summary>
    public void AddGuideArrow(Vector3 position) => ReplaceArrow(_safeArea, () => NewArrow(_safeArea, Align.Center));

    public void AddRepeatingGuideArrow(Node target)
    {
        if (CanShowGuideArrow)
            AddGuideArrow(target);
    }

    public partial void DestroyActiveGuideArrow() => ActiveGuideArrow?.Node.Destroy();

    /// <summary>Also drops the arrows that are about to show.</summary>
    public void WithdrawGuideArrows()
    {
        _withdrawals++;
        DestroyActiveGuideArrow();
    }

    private void ReplaceArrow(Node target, Action show)
    {
        var withdrawals = _withdrawals;
        Invoke(Replace, GuideArrowDelay);

        void Replace()
        {
            if (withdrawals != _withdrawals)
                return;
            DestroyActiveGuideArrow();
            if (target.IsAlive() && target.ActiveInHierarchy)
                show();
        }
    }

    private GuideArrow NewArrow(Node parent, Align at) =>
        _activeGuideArrow = Node.With<GuideArrow>("Guide Arrow").Anchor(at, 0, GuideArrowHeight).In(parent);
}
