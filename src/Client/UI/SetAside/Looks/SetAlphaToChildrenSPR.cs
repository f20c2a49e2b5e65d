/*
 * Writes one alpha into the colour of the world pictures on and under the node, from a list
 * gathered on enabling and emptied on disabling.
 */
namespace tovo;

/// <summary>Gives every world picture on and under the node one opacity.</summary>
public sealed class SetAlphaToChildrenSPR : Component
{
    private List<WorldGraphic> children = [];

    public float Alpha
    {
        get;
        set
        {
            field = value;
            // An empty list passes this test, so while disabled a new value is only stored.
            if (!children.TrueForAll(child => child.IsAlive()))
                children = [.. Node.GetAllInChildren<WorldGraphic>()];
            foreach (var child in children)
                child.Color = child.Color.WithAlpha(value);
        }
    } = 1;

    protected override void OnEnabled()
    {
        children = [.. Node.GetAllInChildren<WorldGraphic>()];
        // Runs the setter again to apply the stored value to the pictures just gathered.
        Alpha = Alpha;
    }

    protected override void OnDisabled() => children.Clear();
}
