/*
 * Labels a tile in peace, from the record of the WorldTile above it. Show copies the record into
 * the widgets, so a changed record appears only when Show runs again. ColorOf also serves the
 * battle plate, which keeps a tile's name in one colour in both.
 */
using static tovo.UIMapElementPlatesCommonData;

namespace tovo.UI;

/// <summary>The name and level of what stands on a tile, in the colour of whose it is.</summary>
public sealed class UIWorldTileIdlePlate : UIMapElementPlateComponent
{
    private Node _levelContainer = null!;
    private Label levelText = null!;
    private Image gatherPointGraphics = null!;

    public Label nameText { get; } = NameLabel();
    /// <summary>
    /// Searched for again on each read until a tile is found.
    /// </summary>
    public WorldTile? LinkedTile => field ??= Node.GetInParents<WorldTile>();

    public override void Show(bool show)
    {
        base.Show(show);
        // Without a record the old texts stay as they are.
        if (LinkedTile?.CacheResource is not { } record)
            return;
        // Armies come and go at a wonder all day, and its name is long.
        Node.Require<WorldWidgets>().SortingLayer = record is WonderCacheResource ? MapLayers.Plates : MapLayers.Names;
        // A name set on the tile itself goes before the record's.
        nameText.Text = LinkedTile.localizedName == "" ? record.GetDisplayName_RichText() : LinkedTile.localizedName;
        nameText.Color = gatherPointGraphics.Color = ColorOf(record);
        levelText.Text = $"{record.Level}";
        // Level 0 shows no badge.
        _levelContainer.SetActive(record.Level > 0);
        gatherPointGraphics.SetActive(record is GatheringCacheResource);
    }

    protected override Node Build() =>
        Ui.Row(
            2,
            _levelContainer = LevelBadge(out levelText),
            Strip(gatherPointGraphics = Ui.Image("map_gathering").Size(34), nameText)
        );

    /// <summary>
    /// The order matters: the king's own wonder is tested before its alliance. Any other wonder
    /// held by an alliance passes user id 0, so it can only come out allied or hostile, and one
    /// held by nobody is neutral.
    /// </summary>
    internal static Color ColorOf(MapCacheResource? record) =>
        record switch
        {
            GatheringCacheResource gathering => TitleColor(gathering.OwnerID, gathering.UserAllianceId),
            CastleCacheResource castle => TitleColor(castle.OwnerID, castle.AllianceID),
            WonderCacheResource { KingId: > 0 } wonder when wonder.KingId == Game.Instance.User.Id => titleAlliedColor,
            WonderCacheResource { AllianceID: > 0 } wonder => TitleColor(0, wonder.AllianceID),
            _ => titleNeutralColor,
        };
}
