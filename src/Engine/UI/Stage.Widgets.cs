/*
 * Fills in the stage's partial hooks: reset clears input and mirroring, while input and layout run
 * through Guard.
 */
namespace Zund.Engine;

public static partial class Stage
{
    static partial void OnReset()
    {
        Input.Reset();
        Screen.Mirrored = false;
    }

    static partial void ProcessInput() => Guard(Input.Process);

    static partial void FinishLayout() => Guard(Canvas.LayOutAll);
}
