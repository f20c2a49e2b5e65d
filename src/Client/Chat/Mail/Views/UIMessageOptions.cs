namespace tovo.Chat;

/// <summary>The button that opens and closes a message's options.</summary>
public sealed class UIMessageOptions(UIMessageOptionsDropDown dropDown) : View
{
    public void OnClick() => dropDown.SetActive(!dropDown.Node.Active);

    protected override Node Build() => Theme.IconButton("icon_settings", OnClick, Tone.Plain, 88);
}
