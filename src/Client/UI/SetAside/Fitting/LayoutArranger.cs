/*
 * Keeps a list of titled transforms and moves the node to the position of the one asked for.
 */
namespace tovo.UI;

public sealed record TransformData(
    Vector3 Position,
    EdgeAnchor? LeftAnchor = null,
    EdgeAnchor? RightAnchor = null,
    EdgeAnchor? BottomAnchor = null,
    EdgeAnchor? TopAnchor = null
);

public sealed record DataObject(string Title, TransformData ObjectTransform);

/// <summary>Holds named places for its node.</summary>
public sealed class LayoutArranger : Component
{
    public List<DataObject> Layouts { get; } = [];

    /// <summary>
    /// The earliest of several equal titles wins, and First throws when none matches.
    /// </summary>
    public void DemoTest(string layoutName) =>
        Node.LocalPosition = Layouts.First(layout => layout.Title == layoutName).ObjectTransform.Position;
}
