/*
 * Answers whether coordinates, type and attackers are known, by comparing with their empty values.
 */
namespace tovo.Marches;

// What nothing calls now.
public partial class IncomingMarch
{
    public bool HasPlayerCoordinates => PlayerCoordinates != Vector2.Zero;
    public bool HasType => MarchType != March.Type.None;
    public bool HasAttackingTroops => AttackingTroopsNumber != 0;
}
