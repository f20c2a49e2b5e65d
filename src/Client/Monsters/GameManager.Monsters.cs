/*
 * Requests monsters from the server and copies the monster settings from its JSON into Game.
 * LoadMonsterConfig takes the general rules, LoadMonsters what belongs to the player.
 */
namespace tovo.Core;

public partial class GameManager
{
    private const int DefaultMonsterStaminaCost = 2000;
    private const int DefaultMonsterSpawningLevel = 5;

    /// <summary>Asks for a monster of that level near the castle.</summary>
    public void GetMonster(int level, Action<bool>? onCompletion = null) =>
        Server.Ask(
            this,
            response => m_RequestManager.GetMonster(level, response),
            refused: Server.Silently,
            answered: onCompletion
        );

    private static void LoadMonsterConfig(JsonNode config)
    {
        var game = Game.Instance;
        // A config without this section keeps the handler from before, and the same goes for the
        // forts.
        if (config.GetValue("monsters") is { } monsters)
            game.Monsters = new(monsters);
        if (config.GetValue("forts") is { } forts)
            game.Forts = new(forts);
        game.MonsterStaminaCost = config.Int("monsterStaminaCost", DefaultMonsterStaminaCost);
        // A missing value keeps the current fort cost, whereas a missing monster cost goes back to
        // 2000.
        game.FortStaminaCost = config.Int("rallyFortStaminaCost", game.FortStaminaCost);
    }

    private static void LoadMonsters(JsonNode player)
    {
        // Only the presence of the value matters, because the setter ignores the number.
        if (player.GetValue("killedMonsterLevel") is { } level)
            Game.Instance.Monsters.LastKilledMonsterLevel = level.AsInt();
        Game.Instance.MonsterSearchMaxSpawningLevel = player.Int(
            "monsterMaxSpawningLevel",
            DefaultMonsterSpawningLevel
        );
    }
}
