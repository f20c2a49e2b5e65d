/*
 * Listens to the button on a given node and finishes without awaiting the press.
 */
namespace tovo.Tutorial;

public class NGUIPressButton : PressAction
{
    public required Func<Node?> gameobj { get; init; }

    protected override void OnEnter()
    {
        Listen(Resolve(gameobj)?.Get<Button>());
        Finish();
    }
}
