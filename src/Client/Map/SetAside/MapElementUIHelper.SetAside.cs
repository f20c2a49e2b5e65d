namespace tovo.UI;

// What nothing calls now.
public sealed partial class MapElementUIHelper
{
    private readonly Dictionary<Node, UIFollowMapElement> activeObjects = [];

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

    public void UnregisterObject(Node mapElem)
    {
        if (activeObjects.Remove(mapElem, out var follower))
            PutAway(follower);
    }

    protected override void OnLateUpdate()
    {
        foreach (var follower in activeObjects.Values)
            follower.DoUpdate();
    }
}
