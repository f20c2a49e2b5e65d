namespace tovo.Metrics;

// Components to hang on a node while chasing a fault. No scene holds them.

public sealed class TestCollider : ButtonBehaviour
{
    public override void OnClick() => TestClick();

    public void TestClick() => Log.Information("Hit the collider: {Name:l}", Node.Name);
}

/// <summary>Flips the language every three seconds, to find labels that do not follow it.</summary>
public sealed class TestLocalization : Component
{
    protected override void OnStarted() => Repeat(Flip, firstDelay: 3, interval: 3);

    private static void Flip()
    {
        Log.Information("Language: {Language:l}", Localization.Language);
        Localization.Language = Localization.Language == Localization.English ? "ro" : Localization.English;
    }
}

/// <summary>On a camera: a click zooms onto the collider under it, and Escape restores the view.</summary>
public sealed class ZoomCameraTest : Component
{
    private Camera _camera = null!;
    private (Vector3 Position, float Size) _home;

    protected override void OnStarted()
    {
        _camera = Node.Require<Camera>();
        _home = (Node.Position, _camera.OrthographicSize);
    }

    protected override void OnUpdate()
    {
        if (Input.EscapePressed)
            (Node.Position, _camera.OrthographicSize) = _home;
        else if (
            Pointer.WentDown
            && BoxCollider.Raycast(_camera.ScreenToRay(Pointer.Position))?.Node.Get<BoxCollider>() is { } box
        )
        {
            Node.Position = box.Node.LocalToWorld(box.Center) with { Z = Node.Position.Z };
            _camera.OrthographicSize = box.Size.Y * box.Node.WorldScale.Y / 2;
        }
    }
}

public sealed class testBug(Slider slider) : Component
{
    public void testSlider() => slider.Fraction = 1;
}

public sealed class Test : Component
{
    public void OnHrefClicked(string href) => Log.Information("Href clicked: {Link:l}", href);
}
