namespace tovo;

/// <summary>Scales the opacity of every label and image on and under the node.</summary>
public sealed class SetAlphaToChildrenGraphic : Component
{
    public float Alpha
    {
        get => Node.GetOrAdd<Panel>().Alpha;
        set => Node.Opacity(value);
    }
}
