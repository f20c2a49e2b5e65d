/*
 * Adds position and kingdom to the shared profile. Whatever an update leaves out keeps the value
 * that the base class took over from the earlier owner.
 */
namespace tovo.Marches;

/// <summary>The player who called a rally.</summary>
public class RallyOwner : RallyParty
{
    public RallyOwner(RallyOwner? existingRallyOwner, JsonNode? updatedData)
        : base(existingRallyOwner, updatedData)
    {
        Coordinates = new(updatedData.Int("x", (int)Coordinates.X), updatedData.Int("y", (int)Coordinates.Y));
        if (updatedData.GetValue("coordinates") is { } shown)
            DisplayCoordinates = shown.Tile();
        // An update without "k" must not reach ReadKingdom, which would replace the known kingdom
        // with one worked out from a missing value.
        if (existingRallyOwner == null || updatedData.Has("k"))
            KingdomId = ReadKingdom(updatedData);
    }
}
