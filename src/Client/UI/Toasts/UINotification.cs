namespace tovo.UI;

/// <summary>The toast queue: one toast every three seconds, in the order they came.</summary>
public sealed class UINotification : Component
{
    private const float displayDuration = 3;
    private const float animationDuration = 0.3f;
    private const float Slide = 45;

    /// <summary>
    /// How often a toast looks for a clear place while it shows: what it reports often opens or closes a screen too.
    /// </summary>
    private const int Moves = 8;

    private const string Advisor = "advisor_circle";
    private const string Refusal = "error_icon";

    /// <summary>Those that wait, and the player whom each is meant for: nobody in particular while no one is logged in.</summary>
    private readonly List<(Node Toast, int? PlayerId)> m_Notifications = [];
    private Routine? _runner;

    public static UINotification Instance { get; private set; } = null!;

    private static int? PlayerId => Game.Instance.HasUser ? Game.Instance.User.Id : null;

    public void Show(string title, string textContent, string iconName)
    {
        if (GameManager.gameType == GameType.BattleRoyale)
            return;
        var words = $"{title}: {textContent}";
        // Who does the same thing many times in a row would otherwise be told so for a minute.
        if (m_Notifications.Exists(waiting => (waiting.Toast.Name, waiting.PlayerId) == (words, PlayerId)))
            return;
        var toast = Node.With<UINotificationItem>(words);
        toast.Set(title, textContent, iconName);
        AddNotification(toast, isFirst: iconName == Refusal);
    }

    public void ShowTerms(string titleTerm, string textTerm, string iconName = Advisor) =>
        Show(Localization.Get(titleTerm), Localization.Get(textTerm), iconName);

    /// <summary>Something has come into the player's hands, or has been done for him.</summary>
    public void ShowReceived(string text, string iconName = Advisor) =>
        Show(Localization.Get("ConfirmationGetItemTitle"), text, iconName);

    public void ShowFailure(string reasonTerm = "PleaseTryAgainLater", string titleTerm = "ActionNotCompleted") =>
        ShowEverywhere(titleTerm, reasonTerm, Refusal);

    /// <summary>Toasts are muted in the arena, so there a dialog says it.</summary>
    public void ShowEverywhere(string titleTerm, string textTerm, string iconName = Advisor)
    {
        if (GameManager.gameType == GameType.BattleRoyale)
            UIGeneralModal.InformTerms(titleTerm, textTerm);
        else
            ShowTerms(titleTerm, textTerm, iconName);
    }

    /// <param name="rewards">Amount texts by icon name.</param>
    public void ShowWithRewards(string title, Dictionary<string, string> rewards, string iconName)
    {
        var toast = Node.With<UINotificationItemWRewards>();
        toast.Set(title, rewards, iconName);
        AddNotification(toast);
    }

    /// <param name="isFirst">Before all that wait, as a refusal is: the player is about to try again.</param>
    public void AddNotification(Node notification, bool isFirst = false)
    {
        if (Server.IsUncertain)
            return;
        m_Notifications.Insert(isFirst ? 0 : m_Notifications.Count, (notification, PlayerId));
        Run();
    }

    protected override void OnAttached()
    {
        if (!Instance.IsAlive())
            Instance = this;
    }

    // A toast that was cut short by the hiding of the layer would otherwise stay up for good.
    protected override void OnEnabled()
    {
        Node.DestroyChildren();
        _runner = StartRoutine(QueueNotification());
        WhileEnabled(GameManager.GameLoadingHasFinished.Subscribe(Run));
    }

    private void Run()
    {
        if (_runner is null or { IsDone: true })
            _runner = StartRoutine(QueueNotification());
    }

    /// <summary>What was meant for one player is not said to the next, nor while it is open who that will be.</summary>
    private Node? TakeNext()
    {
        if (PlayerId is { } present)
            m_Notifications.RemoveAll(waiting => waiting.PlayerId is { } meant && meant != present);
        var index = m_Notifications.FindIndex(waiting => waiting.PlayerId == null || waiting.PlayerId == PlayerId);
        if (index < 0)
            return null;
        var (toast, _) = m_Notifications[index];
        m_Notifications.RemoveAt(index);
        return toast;
    }

    private IEnumerator QueueNotification()
    {
        while (TakeNext() is { } toast)
        {
            DisplayNotification(toast);
            for (var move = 0; move < Moves; move++)
            {
                yield return Wait.Seconds((displayDuration - 2 * animationDuration) / Moves);
                GlideTo(toast, ToastPlace.For(toast.Widget.Size, current: toast.Widget.Offset));
            }
            HideNotification(toast);
            yield return Wait.Seconds(2 * animationDuration);
        }
    }

    private void DisplayNotification(Node toast)
    {
        SoundManager.Instance.PlayNotificationSound();
        Node.AddChild(toast.Align(Align.Bottom));
        var place = ToastPlace.For(toast.Widget.Size);
        toast.Offset(place.X, place.Y + Slide).Opacity(0).Fade(1, animationDuration);
        GlideTo(toast, place);
    }

    private static void GlideTo(Node toast, Vector2 place)
    {
        if (place != toast.Widget.Offset)
            toast.TweenOffset(place, 0.2f);
    }

    private static void HideNotification(Node toast) => toast.Fade(0, animationDuration).OnComplete(toast.Destroy);
}
