/*
 * A click stores the chosen resource's number in selectedResource and opens nothing itself; None
 * leaves the earlier choice standing.
 */
namespace tovo.Items;

/// <summary>On a button: chooses the tab that the resource window opens on.</summary>
public sealed class SetResourcesItemsResourceType(SetResourcesItemsResourceType.ResourceType resourceType)
    : ButtonBehaviour
{
    public enum ResourceType
    {
        None,
        Food,
        Iron,
        Silver,
        Stone,
        Wood,
    }

    /// <summary>
    /// Indexed by ResourceType, so both must keep the same order; the leading 0 fills the place of
    /// None, which OnClick never looks up.
    /// </summary>
    private static readonly int[] Resources =
    [
        0,
        ResourcesTypes.FOOD,
        ResourcesTypes.IRON,
        ResourcesTypes.SILVER,
        ResourcesTypes.STONE,
        ResourcesTypes.WOOD,
    ];

    public override void OnClick()
    {
        if (resourceType != ResourceType.None)
            GameManager.Instance.uiScripts.uiResourcesAmount.selectedResource = Resources[(int)resourceType];
    }
}
