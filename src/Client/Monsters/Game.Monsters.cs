namespace tovo.Core;

public partial class Game
{
    public MonsterHandler Monsters { get; set; } = new(null);
    public FortsHandler Forts { get; set; } = new(null);
    public int MonsterStaminaCost { get; set; }
    public int FortStaminaCost { get; set; }

    /// <summary>The highest level that the monster search offers.</summary>
    public int MonsterSearchMaxSpawningLevel { get; set; }
}
