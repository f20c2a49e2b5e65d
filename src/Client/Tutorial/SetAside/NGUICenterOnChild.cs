namespace tovo.Tutorial;

/// <summary>Glides a list to one of its entries, and leaves its snapping off.</summary>
public sealed class NGUICenterOnChild : InstantAction
{
    public required Func<Node?> gameobj { get; init; }

    protected override void Apply()
    {
        if (Resolve(gameobj) is not { } centerObject || centerObject.GetInParents<ScrollView>() is not { } list)
            return;
        list.CenterOn(centerObject, animate: true);
        list.SnapsToChildren = false;
    }
}
