/*
 * Shows the king above the list of the other titles. TitlesWindow asks for the titles and calls
 * OnTitles when they arrive, which fills the rows and then the king's panel from the wonder's
 * record and the King title.
 */
namespace tovo.UI;

/// <summary>A kingdom's king, and who holds its titles.</summary>
public sealed partial class UIWonder : TitlesWindow
{
    /// <summary>
    /// X and Y are the king's position and Z is the kingdom's display id, set by OnTitles before
    /// the pin that uses them is of use.
    /// </summary>
    private Vector3 kingCoords;

    public void ShowKingOnMap() =>
        GameManager.Instance.GoToMapCoordinates((int)kingCoords.X, (int)kingCoords.Y, (int)kingCoords.Z);

    public void ShowReinforcements() => UIWindow.Show(GameManager.Instance.uiWindows.uiWonderReinforcementsView);

    protected override void FillRow(UIWonderTitleItem row, WonderTitleKind kind, WonderTitle title) =>
        row.SetShowValues(kind, title);

    protected override void OnTitles()
    {
        base.OnTitles();
        // Reads the latest record, since the king may have changed after the tile was tapped.
        var wonder = Target.Latest.Record as WonderCacheResource;
        var hasKing = wonder is { KingId: not 0 };
        kingHolder.SetActive(hasKing);
        noKingLabel.SetActive(!hasKing);
        ReinforcementsButton.SetActive(wonder?.IsHeldByMyAlliance == true);
        if (
            hasKing
            && Game.WonderTitles.GetValueOrDefault((uint)WonderTitleKind.King) is { AssignedPlayer: { } king } crown
        )
        {
            // The wonder can't be null here, because hasKing is true only for a wonder record.
            kingCoords = new(wonder!.KingX, wonder.KingY, KingdomsHandler.GetDisplayKingdomId(wonder.KingK));
            kingAvatar.SpriteName = $"avatar_{wonder.AvatarId}";
            kingNameLabel.Text = Localization.Fact("TheKing", king.TaggedName);
            kingBonusLabel.Text = UIWonderTitleItem.GettitleBonusesString(crown);
        }
    }

    private static void ShowInformation() => UIGeneralModal.InformTerms("TileTitles", "WonderTitlesInformation");
}
