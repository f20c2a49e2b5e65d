/*
 * Offers the titles to the owner of the tapped castle. The base class loads the titles and fills
 * the rows; each row then asks for confirmation and sends the grant itself.
 */
namespace tovo.UI;

/// <summary>Where a king picks a title for the owner of the castle that he has tapped.</summary>
public sealed class UIWonderAssignTitles : TitlesWindow
{
    private Label assignToLabel = null!;

    protected override Node Build() =>
        Theme.Window(
            "TileAssignTitle",
            Theme.Slate(Ui.Row(Theme.Gap, Theme.Icon("theKing", 150), assignToLabel = Theme.Heading().Plain().Grow())),
            scrollView
        );

    /// <summary>
    /// The cast gives null when the target is no castle, and the row's AssignTitle then does
    /// nothing.
    /// </summary>
    protected override void FillRow(UIWonderTitleItem row, WonderTitleKind kind, WonderTitle title) =>
        row.SetAssignValues(kind, title, Target.Record as CastleCacheResource);

    protected override void OnEnabled()
    {
        // Goes first, because it sets the Target that NameOwner reads.
        base.OnEnabled();
        KeepUpToDate(NameOwner);
    }

    private void NameOwner()
    {
        if (Target.Record is CastleCacheResource castle)
            assignToLabel.Text = Localization.Get(
                "AssignTitleTarget",
                ("NAME", castle.AllianceAcronym + castle.OwnerName)
            );
    }
}
