namespace tovo.Troops;

/// <summary>Marks a tab with the kind of troop that it shows.</summary>
public sealed class UITroopTypeToggle : Component
{
    public enum ToggleType
    {
        Infantry = TroopTypes.INFANTRY,
        Ranged = TroopTypes.RANGED,
        Cavalry = TroopTypes.CAVALRY,
        Siege = TroopTypes.SIEGE,
    }

    public ToggleType Type { get; init; }
}
