namespace tovo.Core;

// What nothing calls now.
public partial class User
{
    public Vector2 DisplayCoordinates => KingdomsHandler.GetKingdomDisplayGridPosition(GridPosition);
}
