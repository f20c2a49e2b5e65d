/*
 * Holds the text and icon lines for a widget's tooltip and passes itself to the shared
 * RewardTooltip when shown, unless it is disabled.
 */
namespace tovo.Quests;

/// <summary>What the <see cref="RewardTooltip"/> says about this widget.</summary>
public sealed class TooltipTrigger : Component
{
    public const string tooltipTitleFormat = "<b><color=#72735E>{0}</color></b>";
    public const string tooltipDescFormat = "<color=#434A54>{0}</color>";

    public string BodyText { get; set; } = "";
    public List<(string Icon, string Text)> Lines { get; set; } = [];

    /// <summary>
    /// Replace is used instead of string.Format, so braces within the text come through unchanged.
    /// </summary>
    public static string AsTitle(string text) => tooltipTitleFormat.Replace("{0}", text);

    public static string AsDescription(string text) => tooltipDescFormat.Replace("{0}", text);

    public void Show()
    {
        if (Enabled)
            GameManager.Instance.uiScripts.RewardTooltip.Show(this);
    }
}
