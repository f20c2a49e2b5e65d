namespace tovo;

/// <summary>The clouds between two views: the zoom or a click draws them shut, and the change of view opens them again.</summary>
public sealed class TransitionAnimationController : Singleton<TransitionAnimationController>
{
    private const string Forward = "Forward";
    private const string Backward = "Backward";
    private const string Shutting = "Shutting";
    private const float CloudWidth = 1150;

    /// <summary>How far each bank reaches over the middle when they are shut.</summary>
    private const float Overlap = 437.5f;

    /// <summary>Behind its front each bank has more clouds, which only a wide window shows.</summary>
    private const int CloudsInBank = 6;
    private const float Stagger = 700;

    /// <summary>Until each has opened so far, nothing of the world shows between them, and it need not be drawn.</summary>
    private const float Shut = 150;
    private static readonly Color Mist = Color.Hex(0xE4EDF7);

    private Animator animator = null!;
    private Node _mist = null!;
    private Node _sky = null!;
    private Node _left = null!;
    private Node _right = null!;
    private Node _shield = null!;
    private bool inTransition;
    private float _share;

    /// <summary>
    /// Draws the clouds shut, from where they are, for a view that then changes. A page that a click opened meanwhile would
    /// go with the view, so none counts.
    /// </summary>
    public static IEnumerator AwaitShut()
    {
        if (!HasInstance)
            yield break;
        Instance.inTransition = Instance._shield.Active = true;
        Instance.animator.Speed = 1;
        Instance.animator.Play(Shutting, Instance._share);
        yield return Wait.Until(() => !Instance._shield.Active);
    }

    /// <summary>Has the clouds shut over a view that is about to change, and lets them open again.</summary>
    public static void CoverChange()
    {
        if (HasInstance)
            Instance.ChangeView();
    }

    public void ChangeView()
    {
        (inTransition, _shield.Active) = (true, false);
        animator.Speed = 1;
        animator.Play(Backward);
        CameraManager.instance?.ResetZoom();
    }

    public void OnBackwardFinished() => inTransition = false;

    protected override void OnAttached()
    {
        _sky = Ui.Stack(_left = Bank(Align.Left), _right = Bank(Align.Right).FlipX())
            .Anchor(Align.Center)
            .Pivot(Align.Center);
        Node.IgnoresInput().With(_mist = Ui.Box(Mist).Cover().Node, _sky);
        _shield = GameManager.Instance.uiLayers.Blocking.AddHidden("Change of View").Cover().BlocksInput();
        animator = Node.Add<Animator>()
            .Add(new Clip(Forward, 1, Close))
            .Add(new Clip(Shutting, 0.2f, Close) { Events = [(1, ChangeView)] })
            .Add(new Clip(Backward, 0.7f, t => Close(1 - Ease.InQuad.At(t))) { Events = [(1, OnBackwardFinished)] });
    }

    protected override void OnEnabled()
    {
        OnBackwardFinished();
        _shield.Active = false;
        _share = 0;
        FitWindow();
        WhileEnabled(Screen.Resized.Subscribe(FitWindow));
        WhileEnabled(TransitionAnimationTrigger.OnUpdateTransitionAnimationEvent.Subscribe(Scrub));
    }

    private static Node Bank(Align side) =>
        Ui.Stack([.. Enumerable.Range(0, CloudsInBank).Select(Cloud)])
            .Width(CloudWidth)
            .Anchor(side)
            .Pivot(Align.Center)
            .FillHeight();

    // Each hides the cut edge of the one before it.
    private static Node Cloud(int index) =>
        Ui.Image("transition_clouds")
            .Stretched()
            .Width(CloudWidth)
            .Anchor(Align.Center)
            .Offset(-index * Stagger, 0)
            .FillHeight()
            .Do(cloud => cloud.Node.LocalScale = new Vector3(1, index % 2 == 0 ? 1 : -1, 1));

    private void Scrub((TransitionAnimationType Type, float Progress) zoom)
    {
        if (inTransition)
            return;
        animator.Speed = 0;
        animator.Play(Forward, zoom.Progress);
    }

    // In a tall window the clouds are larger, not longer.
    private void FitWindow()
    {
        var scale = Screen.Height / Screen.PageHeight;
        _sky.Size(Screen.Width / scale, Screen.PageHeight).LocalScale = new Vector3(scale, scale, 1);
        Close(_share);
    }

    private void Close(float share)
    {
        _share = share;
        var reach = Screen.Width * Screen.PageHeight / Screen.Height / 2 + Overlap;
        var shift = share * reach - CloudWidth / 2;
        (_left.Widget.Offset, _right.Widget.Offset) = (new Vector2(shift, 0), new Vector2(-shift, 0));
        _left.Active = _right.Active = share > 0;
        _mist.Active = Renderer.AwaitsWorld = (1 - share) * reach < Shut;
    }
}
