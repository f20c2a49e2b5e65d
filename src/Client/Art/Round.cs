/*
 * Keeps the position, radius and top of a tower so that more can be stacked on it or hung on its
 * wall in a chain of calls. Storeys and roofs return a new Round with a higher Top, while
 * decorations return the same one. Each call paints at once, so the calls must run in the order in
 * which things cover each other.
 */
namespace tovo.City.Art;

/// <summary>A round tower that has been drawn.</summary>
internal sealed record Round(Iso Iso, float X, float Z, float Radius, float Top, Material Material)
{
    /// <summary>
    /// The profiles are shares of the radius and of the rise, bottom first as Lathe expects; Cap
    /// scales them.
    /// </summary>
    private static readonly Vector2[] ConeProfile = [new(1, 0), new(0.7f, 0.2f), new(0.33f, 0.57f), new(0.01f, 1)];
    private static readonly Vector2[] DomeProfile =
    [
        new(1, 0),
        new(0.96f, 0.3f),
        new(0.8f, 0.6f),
        new(0.5f, 0.86f),
        new(0.01f, 1),
    ];
    private static readonly Vector2[] OnionProfile =
    [
        new(0.9f, 0),
        new(1.08f, 0.18f),
        new(0.98f, 0.35f),
        new(0.6f, 0.52f),
        new(0.17f, 0.7f),
        new(0.01f, 1),
    ];

    /// <summary>The wall at an angle from the viewer, with its foot <paramref name="drop"/> below the top.</summary>
    public Face Facing(float angle, float drop)
    {
        // A step along the wall projects to (cos, sin * Slant), so drawings narrow and slant as
        // the wall turns away, while their height stays upright.
        var (at, along) = (Iso.Project(Iso.Around(X, Z, Radius, Top - drop, angle)), Shapes.Polar(angle));
        return new Face(Iso.Screen.Within(new Matrix3x2(along.X, along.Y * Iso.Slant, 0, 1, at.X, at.Y)), 0, drop);
    }

    public Round Windows(float drop, int count = 1, float height = 0.38f)
    {
        // Spreads the windows evenly about the front: three stand at -0.77, 0 and 0.77 radians,
        // and a single one at 0.
        for (var i = 0; i < count; i++)
            Facing((i - (count - 1) / 2f) * 2.3f / count, drop).Window(0, 0, height);
        return this;
    }

    public Round Banner(float drop, Color color, float length = 0.8f)
    {
        Facing(0, drop).Banner(0, 0, color, length);
        return this;
    }

    public Round Storey(float height, Material material, float jut = 0.1f) =>
        Iso.Tower(X, Z, Radius + jut, height, material, Top);

    public Round Cone(Material roof, float rise, float eaves = 0.16f) => Cap(roof, ConeProfile, Radius + eaves, rise);

    public Round Dome(Material roof, float rise) => Cap(roof, DomeProfile, Radius * 0.95f, rise);

    public Round Onion(Material roof, float rise) => Cap(roof, OnionProfile, Radius + 0.08f, rise);

    /// <summary>A parapet of merlons; <paramref name="inside"/> draws what stands behind its near half.</summary>
    public Round Battlements(Action<Round>? inside = null)
    {
        const float Size = 0.2f;
        Iso.Level(Top).Disc(X, Z, Radius - Size * 0.7f, Material.Color.Lit(-0.3f));
        var count = (int)(Radius * 13);
        // Sorted far to near, then split at the tower's axis; the lookup keeps that order, so
        // whatever inside draws lands between the two halves.
        var merlons = Enumerable
            .Range(0, count)
            .Select(i => Iso.Around(X, Z, Radius - Size / 2, Top, i * MathF.Tau / count))
            .OrderByDescending(at => at.X + at.Z)
            .ToLookup(at => at.X + at.Z > X + Z);
        foreach (var at in merlons[true])
            Iso.Merlon(at.X, at.Z, Top, Size, Material.Color);
        inside?.Invoke(this);
        foreach (var at in merlons[false])
            Iso.Merlon(at.X, at.Z, Top, Size, Material.Color);
        return this;
    }

    public Round Flag(Color color, float height = 0.7f)
    {
        Iso.Flag(X, Z, height, color, Top - 0.05f);
        return this;
    }

    public Round Finial(Color color)
    {
        Iso.Finial(X, Z, Top, color);
        return this;
    }

    /// <summary>
    /// Only Top moves up, by the rise; Radius and Material remain those of the tower below, not of
    /// the roof.
    /// </summary>
    private Round Cap(Material roof, Vector2[] profile, float radius, float rise)
    {
        Iso.Lathe(X, Z, roof, Array.ConvertAll(profile, point => new Vector2(point.X * radius, Top + point.Y * rise)));
        return this with { Top = Top + rise };
    }
}
