/*
 * Starts listening to the tile's button and finishes without awaiting a press.
 */
namespace tovo.Tutorial;

public sealed class GetEmptyTile : PressAction
{
    public required Button tileButton { get; init; }

    protected override void OnEnter()
    {
        Listen(tileButton);
        Finish();
    }
}
