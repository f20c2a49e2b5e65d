namespace tovo.Chat;

/// <summary>Whom a new mail goes to. The id 0 stands for the player's whole alliance.</summary>
public sealed class DestinationUser(int ownerId = 0, string playerName = "")
{
    public DestinationUser(CastleCacheResource castle)
        : this(castle.OwnerID, castle.AllianceAcronym + castle.OwnerName) { }

    public int ownerId { get; private set; } = ownerId;
    public string playerName { get; private set; } = playerName;
    public bool isForAlliance { get; private set; }

    public DestinationUser SetToAlliance()
    {
        (ownerId, playerName, isForAlliance) = (0, Localization.Get("Alliance"), true);
        return this;
    }
}
