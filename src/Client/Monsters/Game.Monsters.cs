namespace tovo.Core;

public partial class Game
{
    public MonsterHandler Monsters { get; set; } = new(null);
    public FortsHandler Forts { get; set; } = new(null);
    public int MonsterStaminaCost { get; set; }
    public int FortStaminaCost { get; set; }

    /// <summary>The highest level of monster that a search can call up.</summary>
    public int MonsterSearchMaxSpawningLevel { get; set; }
}
