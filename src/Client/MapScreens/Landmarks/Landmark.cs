namespace tovo.MapScreens;

/// <summary>A named place of a kingdom, which grants a bonus to the tiles around it.</summary>
public readonly struct Landmark
{
    public Landmark(uint kingdom, uint id, JsonNode? node)
    {
        Kingdom = kingdom;
        ID = id;
        Name = GetLandmarkName(id);
        DisplayCoordinates = node.Tile();
        Coordinates = KingdomsHandler.GetGridPositionFromRealKingdom(node.Int("x"), node.Int("y"), (int)kingdom);
    }

    /// <summary>The real kingdom id.</summary>
    public uint Kingdom { get; }
    public uint ID { get; }
    public Vector2 DisplayCoordinates { get; }
    public Vector2 Coordinates { get; }

    /// <summary>None in a slot that holds no landmark.</summary>
    public string? Name { get; }
    public string Picture => $"map_landmark_{ID}";

    /// <summary>The landmark that stands on a tile of the kingdom where the player is.</summary>
    public static Landmark? On(Vector2 tile)
    {
        foreach (var landmark in Game.KingdomLandmarks)
            if (landmark.ID != 0 && landmark.Coordinates == tile)
                return landmark;
        return null;
    }

    /// <summary>The id of the landmark within whose radius a tile lies.</summary>
    public static uint? AreaAt(Vector2 tile) =>
        Game
            .Instance.Landmarks.GetValueOrDefault((uint)KingdomsHandler.GetRealKingdomId(tile))
            ?.Where(landmark => Vector2.Distance(landmark.Coordinates, tile) <= Game.Instance.LandmarkRadius)
            .Select(landmark => (uint?)landmark.ID)
            .FirstOrDefault();

    public static string GetLandmarkName(uint id) =>
        id switch
        {
            1 => Localization.Get("SherwoodForest"),
            2 => Localization.Get("Camelot"),
            3 => Localization.Get("Excalibur"),
            4 => Localization.Get("Stonehenge"),
            _ => "",
        };
}
