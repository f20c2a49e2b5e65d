namespace Zund.Engine;

/// <summary>Chainable structure, looks and input, for nodes and components alike.</summary>
public static class NodeModifiers
{
    /// <summary>Sets anything that has no modifier of its own.</summary>
    public static T Do<T>(this T target, Action<T> change)
        where T : IHasNode
    {
        change(target);
        return target;
    }

    public static T Named<T>(this T target, string name)
        where T : IHasNode => target.Do(it => it.Node.Name = name);

    /// <summary>Starts inactive, and so takes no room.</summary>
    public static T Hidden<T>(this T target, bool hidden = true)
        where T : IHasNode => target.Do(it => it.Node.SetActive(!hidden));

    /// <summary>Keeps a reference from the middle of a layout expression.</summary>
    public static T Out<T>(this T target, out T reference)
        where T : IHasNode => reference = target;

    /// <summary>Adds children at the end.</summary>
    public static T With<T>(this T target, params Node?[] children)
        where T : IHasNode => target.Do(it => Array.ForEach(children, child => child?.SetParent(it.Node)));

    public static T With<T>(this T target, IEnumerable<IHasNode> children)
        where T : IHasNode => target.With(children.Select(child => child.Node).ToArray());

    /// <summary>Hangs it under a parent, as the last child.</summary>
    public static T In<T>(this T target, Node parent)
        where T : IHasNode => target.Do(it => it.Node.SetParent(parent));

    /// <summary>A sliced or stretched sprite behind the content. It stops the pointer.</summary>
    public static T Background<T>(this T target, string? sprite, Color? tint = null)
        where T : IHasNode =>
        target.Background(image => (image.SpriteName, image.Color) = (sprite, tint ?? Color.White));

    public static T Background<T>(this T target, Color color, float radius = 0)
        where T : IHasNode =>
        target.Background(image => (image.IsSolid, image.Color, image.CornerRadius) = (true, color, radius));

    public static T Background<T>(this T target, Action<Image> configure)
        where T : IHasNode => target.BlocksInput().Do(it => configure(it.Node.GetOrAdd<Background>()));

    /// <summary>For the node and all under it.</summary>
    public static T Opacity<T>(this T target, float alpha)
        where T : IHasNode => target.Do(it => it.Node.GetOrAdd<Panel>().Alpha = alpha);

    /// <summary>Greys the node and all under it.</summary>
    public static T Greyed<T>(this T target, bool grey = true)
        where T : IHasNode => target.Do(it => it.Node.GetOrAdd<Panel>().Grey = grey);

    public static T Clip<T>(this T target, float radius = 0)
        where T : IHasNode =>
        target.Do(it => it.Node.GetOrAdd<Panel>().Clips = true).Do(it => it.Node.Require<Panel>().ClipRadius = radius);

    /// <summary>Takes the node's images and its hold on the pointer to the window's edges, beyond its box.</summary>
    public static T SpanWindow<T>(this T target)
        where T : IHasNode => target.Do(it => it.Node.Widget.SpansWindow = true);

    /// <summary>Stops the pointer although nothing listens.</summary>
    public static T BlocksInput<T>(this T target, bool blocks = true)
        where T : IHasNode => target.Do(it => it.Node.Widget.BlocksInput = blocks);

    /// <inheritdoc cref="Widget.Topic"/>
    public static T About<T>(this T target, Label topic)
        where T : IHasNode => target.Do(it => it.Node.Widget.Topic = topic);

    /// <summary>Lets the pointer through the node and all under it.</summary>
    public static T IgnoresInput<T>(this T target, bool ignores = true)
        where T : IHasNode => target.Do(it => it.Node.GetOrAdd<Panel>().BlocksInput = !ignores);

    /// <summary>Draws and hits the node at its own step of the <see cref="SortingOrder"/> scale, free of its parents' clips.</summary>
    public static T SortAt<T>(this T target, int order)
        where T : IHasNode => target.Do(it => it.Node.GetOrAdd<Canvas>().Order = order);

    /// <summary>Makes it a button, with hover and pressed looks.</summary>
    public static T OnClick<T>(this T target, Action handler)
        where T : IHasNode => target.Do(it => Ui.Button(it.Node, handler));

    /// <summary>Makes it tappable with no change of look: for backdrops.</summary>
    public static T OnTap<T>(this T target, Action handler)
        where T : IHasNode => target.Do(it => Ui.Button(it.Node, handler).ShowsState = false);
}
