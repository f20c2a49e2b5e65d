/*
 * Fetches the older gathering, forest and explore popups by their type through Modal, holding no
 * reference itself.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIModals
{
    public KingdomTileGatheringWindow resourceGatherTileDetails => Modal<KingdomTileGatheringWindow>();
    public ForestTileDetailsWindow forestTileDetails => Modal<ForestTileDetailsWindow>();
    public UIExploreModal exploreModal => Modal<UIExploreModal>();
}
