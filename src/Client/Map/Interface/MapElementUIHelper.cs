namespace tovo.UI;

/// <summary>Holds and pools the marks that stand on the screen over objects of the map.</summary>
public sealed partial class MapElementUIHelper : Component
{
    private readonly Dictionary<Node, UIFollowMapElement> activeObjects = [];

    public Node objPoolRoot { get; } = new("Pool") { Active = false };

    public void OnDamage(int dmg, Vector3 worldPos, bool toLeft)
    {
        if (IsActiveAndEnabled)
            Take<MapBattleDamageText>().Show(dmg, worldPos, toLeft);
    }

    public void ShowDefeatedText(Vector3 worldPos, Vector3? awayFrom = null)
    {
        if (IsActiveAndEnabled)
            Take<MapBattleDefeatedText>().Show(worldPos, awayFrom);
    }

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

    protected override void OnAttached() => Node.IgnoresInput().AddChild(objPoolRoot);

    protected override void OnEnabled()
    {
        activeObjects.Clear();
        foreach (var mark in Node.Children.Where(child => child != objPoolRoot).ToList())
            PutAway(mark);
    }

    protected override void OnLateUpdate()
    {
        foreach (var follower in activeObjects.Values)
            follower.DoUpdate();
    }

    /// <summary>A hidden mark: one that has played out, one from the pool, or else a new one.</summary>
    private T Take<T>()
        where T : Component, new() =>
        Node.AddChild(
            Node.GetAllInChildren<T>(includeInactive: true)
                .FirstOrDefault(mark => !mark.Node.Active && mark.GetType() == typeof(T))
                ?? Node.With<T>().Anchor(Align.Center).Hidden()
        );

    private void PutAway(Node mark)
    {
        mark.SetActive(false);
        mark.SetParent(objPoolRoot);
    }
}
