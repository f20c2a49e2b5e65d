/*
 * Writes the channel's localized name on the tab at each enabling, so reopening the chat after a
 * change of language shows the new one.
 */
namespace tovo.UI;

public sealed class ChatFullTabButtonLanguage() : ChatFullTabButton(ChatChannel.Type.Language)
{
    /// <summary>Names the language beside the button that changes it.</summary>
    public Label changeLanguageLabel { get; } = Theme.Heading().OneLine();

    public void SetLanguageText()
    {
        // Hidden labels are included, and changeLanguageLabel is appended because it sits above
        // the list, outside this node.
        foreach (var label in Node.GetAllInChildren<Label>(includeInactive: true).Append(changeLanguageLabel))
            label.Text = Channel.GetChannelLocalizedName();
    }

    protected override void OnEnabled()
    {
        SetLanguageText();
        base.OnEnabled();
    }
}
