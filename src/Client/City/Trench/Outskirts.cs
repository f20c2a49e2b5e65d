namespace tovo.City.Trench;

/// <summary>Dresses the trench and the strip of open country outside it, which keeps its place as the grid grows.</summary>
internal static class Outskirts
{
    private const float Water = TrenchArt.Offset;
    private const float Bank = Water + 1.2f;
    private const float Country = Water + 4.4f;

    // Sides count clockwise from the gate's; "along" is a share of the side, "away" is in cells from the grid.
    private static readonly (string Picture, int Side, float Along, float Away)[] Places =
    [
        ("wayside", 0, 0.5f, Bank + 0.3f),
        ("camp", 0, 0.27f, Country),
        ("meadow", 0, 0.1f, Country),
        ("meadow", 0, 0.75f, Country),
        ("pond", 1, 0.2f, Country),
        ("pasture", 1, 0.5f, Country),
        ("meadow", 1, 0.8f, Country),
        ("meadow", 2, 0.35f, Country),
        ("pond", 2, 0.7f, Country),
        ("pasture", 3, 0.7f, Country),
        ("meadow", 3, 0.4f, Country),
    ];

    public static void Lay(Node parent, int size)
    {
        foreach (var (picture, side, along, away) in Places)
            Place(picture, side, along, away);
        for (var side = 0; side < 4; side++)
        {
            foreach (var along in (float[])[0.2f, 0.41f, 0.72f])
                Place("reeds", side, along + side * 0.02f, Bank);
            foreach (var along in (float[])[0.27f, 0.62f, 0.8f])
                Place("lilies", side, along - side * 0.02f, Water + 0.3f);
        }

        void Place(string picture, int side, float along, float away)
        {
            var at = side switch
            {
                0 => new Vector3(along * size, 0, -away),
                1 => new Vector3(-away, 0, along * size),
                2 => new Vector3(along * size, 0, size + away),
                _ => new Vector3(size + away, 0, along * size),
            };
            var node = new Node(picture, parent) { Position = at, EulerAngles = CameraManager.Angles };
            CityArt.Show(node.Add(new Quad { Order = CityOrder.Outskirts }), $"outskirt_{picture}");
        }
    }
}
