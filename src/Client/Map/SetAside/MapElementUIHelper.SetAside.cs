namespace tovo.UI;

// What nothing calls now.
public sealed partial class MapElementUIHelper
{
    /// <summary>Keeps a follower over a map object, in place of any that it had.</summary>
    public T RegisterObject<T>(Node mapElem)
        where T : UIFollowMapElement, new()
    {
        UnregisterObject(mapElem);
        var follower = Take<T>();
        activeObjects[mapElem] = follower;
        follower.Init(mapElem);
        return follower;
    }
}
