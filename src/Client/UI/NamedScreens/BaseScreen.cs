using System.Reflection;

namespace tovo.UI;

/// <summary>
/// A screen of the <see cref="ScreenManager"/>'s stack. Screens fill themselves in <see cref="OnShow"/>; animation
/// classes override the two animation steps and end them with the matching "End" call.
/// </summary>
public abstract partial class BaseScreen : View, IComparable<BaseScreen>
{
    private readonly CompositeDisposable _whileShown = [];
    private bool isInit;
    private bool isDuplicate;
    private bool canBeDestroyed;
    private bool isTransitioningIn;
    private bool isTransitioningOut;
    private bool _wantsInteraction;
    private StepAsideForWindows _stepAside = null!;

    protected BaseScreen()
    {
        var settings = GetType().GetCustomAttribute<NamedScreenAttribute>();
        layerPriority = settings?.Priority ?? ScreenManager.LayerPriority.Normal;
        hideCurrent = !IsPopup && settings?.KeepsScreenBelow != true;
    }

    public event Action<BaseScreen>? onShow;

    /// <summary>Raised when the out-animation has ended.</summary>
    public event Action<BaseScreen>? onHide;

    public int ID { get; } = UniqueID<BaseScreen>.NextUID;
    public ScreenManager.LayerPriority layerPriority { get; set; }

    /// <summary>Whether the screen below is hidden, or only stops taking taps.</summary>
    public bool hideCurrent { get; set; }
    public bool keepOnTopWhenHiding { get; set; } = true;
    public bool isVisible { get; private set; }
    public bool IsTransitioning => Node.ActiveInHierarchy && (isTransitioningIn || isTransitioningOut);

    /// <summary>Out of sight for a window that was opened from it.</summary>
    public bool IsAside => _stepAside.IsAside;

    public ScreenManager screenManager { get; private set; } = null!;
    public Panel canvasGroup { get; private set; } = null!;

    /// <summary>It brings a backdrop of its own.</summary>
    public bool IsPopup => layerPriority == ScreenManager.LayerPriority.Popup;

    /// <summary>As it is enabled again: whether another page had only covered it, so that the player comes back to it.</summary>
    protected bool WasCovered => isInit && !canBeDestroyed;

    /// <summary>What <see cref="View.Build"/> made, without a popup's backdrop.</summary>
    protected Node Content { get; private set; } = null!;

    public void Initialize(ScreenManager scrnMgr, bool isCopy)
    {
        (screenManager, isDuplicate, isVisible) = (scrnMgr, isCopy, false);
        canvasGroup.Interactable = false;
        SetActive(false);
        ArmCancelTriggers();
    }

    /// <summary>The screen has been asked for, so it belongs above whatever window shows now.</summary>
    public void ComeForward() => _stepAside.ComeForward();

    public void OnActivated()
    {
        _wantsInteraction = true;
        SetActive(true);
        if (isVisible)
            ApplyInteraction();
        else
        {
            isInit = isTransitioningIn = isVisible = true;
            isTransitioningOut = canBeDestroyed = false;
            // It may have been closed while it was aside.
            (canvasGroup.Alpha, canvasGroup.BlocksInput) = (1, true);
            if (IsAside)
                SkipAnimationIn();
            else
                OnAnimationIn();
            Stage.Guard(OnShow);
            onShow?.Invoke(this);
        }
        Node.MoveToFront();
    }

    public void OnDeactivated(bool hide, bool destroy)
    {
        if (!isInit)
            return;
        _wantsInteraction = false;
        ApplyInteraction();
        if (!hide)
            return;
        canBeDestroyed |= destroy;
        var wasVisible = isVisible;
        isVisible = false;
        if (wasVisible)
        {
            (isTransitioningIn, isTransitioningOut, canvasGroup.BlocksInput) = (false, true, false);
            OnAnimationOut();
            _whileShown.Clear();
            Stage.Guard(OnHide);
        }
        else if (!IsTransitioning)
            DestroyIfKilledCopy();
    }

    /// <summary>What the close button does.</summary>
    public virtual void Close()
    {
        if (screenManager.Current == this)
            screenManager.Hide();
    }

    /// <summary>The back key: presses the screen's close button, or closes a screen that has none.</summary>
    public virtual void OnBackKey()
    {
        if (cancelSelection?.Get<Button>() is { } button)
            button.Click();
        else
            Close();
    }

    public virtual int CompareTo(BaseScreen? other) =>
        other == null ? 1 : Math.Sign(layerPriority - other.layerPriority);

    protected override void OnAttached()
    {
        WhileAlive(_whileShown);
        canvasGroup = Node.GetOrAdd<Panel>();
        if (IsPopup)
            Node.AddChild(ScreenManager.Backdrop());
        _stepAside = Node.Add<StepAsideForWindows>();
        Content = new Node("Content", Node);
        Content.AddChild(Build());
    }

    /// <summary>Ends the subscription when the screen is next hidden. Call it from <see cref="OnShow"/>.</summary>
    protected void WhileShown(IDisposable subscription) => _whileShown.Add(subscription);

    protected virtual void OnShow() { }

    protected virtual void OnHide() { }

    protected virtual void OnAnimationIn() => OnAnimationInEnd();

    protected virtual void OnAnimationOut() => OnAnimationOutEnd();

    protected virtual void OnAnimationInEnd()
    {
        isTransitioningIn = false;
        ApplyInteraction();
    }

    protected virtual void OnAnimationOutEnd()
    {
        SetActive(false);
        isTransitioningOut = false;
        DestroyIfKilledCopy();
        onHide?.Invoke(this);
    }

    private void SkipAnimationIn()
    {
        Content.LocalScale = Vector3.One;
        OnAnimationInEnd();
    }

    private void ApplyInteraction()
    {
        canvasGroup.Interactable = _wantsInteraction && !isTransitioningIn;
        if (!canvasGroup.Interactable)
            return;
        if (IsAside)
            _stepAside.Apply();
        else
            screenManager.StartRoutine(SelectAtEndOfFrame());
    }

    private void DestroyIfKilledCopy()
    {
        if (isDuplicate && canBeDestroyed)
            Node.Destroy();
    }
}
