/*
 * Builds the missions panel and sizes it for its two states. Showing and hiding both run Fold,
 * which changes the list between three rows and one, and PlaceFold then seats the fold button by
 * the number of rows in shownQuests.
 */
namespace tovo.Quests;

public sealed partial class MainQuestsPanel
{
    private const float RowGap = 4;

    private const int OpenRows = 3;

    private ScrollView questScrollRect = null!;
    private ScrollRectEnsureVisible _scrollRectEnsureVisible = null!;
    private CounterBadge notificationBubble = null!;
    private Node _fold = null!;
    private Node _foldArrow = null!;

    protected override void OnAttached()
    {
        questScrollRect = Ui.Scroll(Ui.Column(RowGap));
        // A row swells to call for attention.
        questScrollRect.Node.Require<Panel>().ClipOverhang = new Vector2(26, RowGap);
        _scrollRectEnsureVisible = questScrollRect.Node.Add<ScrollRectEnsureVisible>();
        var open = Theme.IconButton("Icon_Missions_City", OpenMainQuestsScreen, Tone.Blue, 104).Named("Open Quests");
        open.Node.Add<MetricsButton>();
        var fold = Ui.Stack(_foldArrow = Theme.Icon("icon_next", 32))
            .Size(52, QuestPreviewItem.Height)
            .Background("hud_panel");
        this.With(
            Ui.Row(
                RowGap,
                open.With(notificationBubble = Theme.Badge().Anchor(Align.TopLeft, -12, 16))
                    .Align(Align.Bottom)
                    .Margin(top: -36),
                Ui.Stack(questScrollRect).Grow(),
                _fold = Theme.Pressable(fold, ToggleState).Named("Fold Missions").Align(Align.Bottom).Node
            )
        );
        // The handlers act only on a later change, so Fold is also called once here to give the
        // list its first height.
        onShow += Fold;
        onHide += Fold;
        Fold();
    }

    private void Fold()
    {
        onEnabledState = showHideState;
        var rows = IsShown ? OpenRows : 1;
        // Open, the height is 3 * 70 + 2 * 4 = 218; folded, it is a single row of 70 without a
        // gap.
        questScrollRect.Height(rows * QuestPreviewItem.Height + (rows - 1) * RowGap);
        questScrollRect.ScrollToStart();
        PlaceFold();
        _foldArrow.Rotate(IsShown ? -90 : 90);
    }

    // Where the missions fill no three rows they stay where they are, and the button stands at the last one.
    private void PlaceFold()
    {
        // With one mission in the open list, 2 rows are missing and the margin is 2 * 74 = 148.
        // Folded, or with three or more missions, it is 0.
        var missing = IsShown ? OpenRows - Math.Clamp(shownQuests.Count, 1, OpenRows) : 0;
        _fold.SetActive(shownQuests.Count > 0);
        _fold.Margin(bottom: missing * (QuestPreviewItem.Height + RowGap));
    }
}
