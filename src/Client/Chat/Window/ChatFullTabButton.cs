/*
 * Turns a tab's toggle into a change of the active channel and raises the events that show or hide
 * its list. The static lastOpenChat and fromAllianceChat are shared by the tabs: when the flag is
 * up, the tab being turned on hands over to the last one viewed.
 */
namespace tovo.UI;

/// <summary>Makes its channel the active one when its tab is turned on.</summary>
public class ChatFullTabButton(ChatChannel.Type type) : ChatChannelListener(type)
{
    private static Toggle? lastOpenChat;

    public event Action<ChatChannel.Type>? OnScreenEnabled;
    public event Action? OnScreenDisabled;

    public bool OnToggle
    {
        set
        {
            if (value)
                OnToggledOn();
            else
                OnToggleOff();
        }
    }

    /// <summary>The alliance's tab has just sent the player elsewhere, and must not stay on.</summary>
    protected static bool fromAllianceChat { get; set; }

    protected Toggle _toggle => Node.Require<Toggle>();

    public void SetLastViewedChat() => lastOpenChat = _toggle.Group!.Selected;

    public static void OpenLastViewdChat() => lastOpenChat?.IsOn = true;

    protected override void OnAttached() => _toggle.Changed.Add(isOn => OnToggle = isOn);

    /// <summary>
    /// Turning the toggle on here runs OnToggledOn through Changed, so opening the chat also opens
    /// the active channel's list.
    /// </summary>
    protected override void OnEnabled() => _toggle.IsOn = type == ChatManager.Instance.CurrentActiveChatChannel;

    protected virtual void OnToggledOn()
    {
        if (fromAllianceChat)
        {
            // Lowered before the other tab is turned on, since that tab runs this same method and
            // would otherwise turn away too.
            fromAllianceChat = false;
            OpenLastViewdChat();
            return;
        }
        SetLastViewedChat();
        ChatManager.Instance.CurrentActiveChatChannel = type;
        OnScreenEnabled?.Invoke(type);
    }

    protected virtual void OnToggleOff() => OnScreenDisabled?.Invoke();
}
