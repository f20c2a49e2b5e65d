namespace tovo.Map;

/// <summary>
/// How something that can fight looks. Its pictures may stand off the <see cref="MapObjectCollisionHelper"/> by which the
/// battle slots go.
/// </summary>
public interface IFighter
{
    /// <summary>The middle of the ground under its pictures, in the world.</summary>
    Vector3 Ground { get; }

    /// <summary>Of what stands on it.</summary>
    float Width { get; }

    /// <summary>From there up to its top as the camera sees it, in world units.</summary>
    float Above { get; }

    /// <summary>From there down to its lower edge.</summary>
    float Below { get; }

    /// <summary>Whether it could step back, which a building cannot.</summary>
    bool IsOnFoot { get; }

    UIMapElementBattlePlate BattlePlate { get; }

    Rect ScreenBox(Camera camera)
    {
        var (up, right) = (camera.Node.Up, camera.Node.Right * Width / 2);
        return Rect.FromCorners(
            camera.WorldToScreen(Ground - right - up * Below).AsVector2(),
            camera.WorldToScreen(Ground + right + up * Above).AsVector2()
        );
    }
}
