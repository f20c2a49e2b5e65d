namespace tovo.Tutorial;

/// <summary>Listens to the button in the second row of a quest list. It never finishes.</summary>
public sealed class NGUIButtonCollectQuest : PressAction
{
    public Func<Node?>? questsParent { get; init; }
    public bool showCleanOnCollectQuest { get; init; } = true;

    protected override void OnUpdate()
    {
        if (button.IsAlive() || Resolve(questsParent) is not { } list)
            return;
        if (list.ChildCount <= 1)
            Log.Error("not enough children: {0} quest parent name: {1}", list.ChildCount, list.Name);
        else if (list.Children[1].GetInChildren<Button>() is { } collect)
            Listen(collect);
        else
            Log.Error("uib is null");
    }

    protected override void ButtonPressed() => ReportAtOnce(showCleanOnCollectQuest);
}
