namespace tovo.MapScreens;

/// <summary>A trade march as it is being put together.</summary>
public sealed class ResourceSendDetails
{
    public Vector2 startCoordinates { get; set; }
    public Vector2 finishCoordinates { get; set; }

    /// <summary>In seconds.</summary>
    public float marchDuration { get; set; }

    /// <summary>The amounts, by the resource type's number.</summary>
    public JsonObject resourcesJson { get; set; } = [];
}
