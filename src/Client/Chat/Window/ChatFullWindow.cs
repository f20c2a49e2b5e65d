namespace tovo.UI;

/// <summary>The full chat: a tab and a list for each channel, and the line to write. Windows open over it.</summary>
public sealed partial class ChatFullWindow : ShowHideComponent
{
    public const int LongestLine = 500;

    /// <summary>Never shown: a view is made of the class of the first that can show its message.</summary>
    private readonly UIBaseChatMessage[] messageTemplates =
    [
        new UITranslatableTextChatMessage(),
        new UIUserJoinChatMessage(),
    ];
    private readonly List<UIBaseChatMessage> objects = [];

    public event Action? OnChatClosed;

    public override void Show()
    {
        // That tab would lead straight out of the window.
        if (ChatManager.Instance.CurrentActiveChatChannel == ChatChannel.Type.Alliance && !AllianceChat.IsMember)
            ChatManager.Instance.CurrentActiveChatChannel = ChatChannel.Type.Kingdom;
        base.Show();
    }

    public void SubmitTextChatMessage()
    {
        var typed = messageInput.Text;
        if (Markup.StripBracketCodes(typed) is not { Length: > 0 } text)
            return;
        MetricsManagerHandler.Log_ActionCityView("Chat", "Send Chat Message");
        messageInput.Text = "";
        messageInput.Focus();
        if (!ChatManager.Instance.SendChatMessage(text, GiveBack))
            GiveBack(refusal: null);

        void GiveBack(Response? refusal)
        {
            messageInput.Text = typed + messageInput.Text;
            GameManager.ShowMessageNotSent(refusal);
        }
    }

    /// <summary>Null for a message that no view can show.</summary>
    public T? GetObjectFromPool<T>(ChatMessage msgToSet)
        where T : UIBaseChatMessage
    {
        if (objects.OfType<T>().FirstOrDefault(view => view.CanShowMessage(msgToSet)) is { } pooled)
        {
            objects.Remove(pooled);
            return pooled.Hidden(false);
        }
        var template = messageTemplates.OfType<T>().FirstOrDefault(view => view.CanShowMessage(msgToSet));
        return template == null ? null : new Node().Add((T)Activator.CreateInstance(template.GetType())!);
    }

    public void AddObjectToPool(UIBaseChatMessage obj) => objects.Add(obj.Hidden().In(objectPoolRoot));

    protected override void OnAttached()
    {
        Node.AddChild(Build());
        onHide += () => SetActive(false);
    }

    protected override void OnDisabled()
    {
        if (GameManager.isShuttingDown)
            return;
        OnChatClosed?.Invoke();
        _tabs.SelectedIndex = -1;
    }
}
