namespace Zund.Engine;

/// <summary>A component that places its node's children. Without one, children lie on top of each other.</summary>
public interface ILayout
{
    float NaturalWidth();

    float HeightFor(float width);

    /// <summary>Calls <see cref="Widget.Place"/> for each child; the area is the node's box less its padding.</summary>
    void Arrange(Rect area);
}
