namespace tovo.Tutorial;

/// <summary>Listens to the tile of the guide that shows; without one, to what it listened to last.</summary>
public sealed class NGUIPressDynamicButton : PressAction
{
    public Node? gameobj { get; set; }

    protected override void OnEnter()
    {
        gameobj = Holder.Guides.LastOrDefault(guide => guide.Node.Active)?.targetTile ?? gameobj;
        Listen(gameobj is { ActiveInHierarchy: true } ? gameobj.GetInChildren<Button>() : null);
        Finish();
    }
}
