/*
 * Holds the commanders of one player as mutable state, which the skill handlers search by id and
 * change in place.
 */
namespace Zund.LocalServer.Heroes;

/// <summary>The commanders that a player has recruited.</summary>
public sealed class Commanders
{
    public sealed class Commander
    {
        public int Id { get; init; }
        public int Level { get; set; } = 1;
        public long Xp { get; set; }
        public int Rank { get; set; }
        public int RankPoints { get; set; }
        public Dictionary<int, int> Skills { get; init; } = [];

        /// <summary>Levels by slot, from 1.</summary>
        public Dictionary<int, int> Talents { get; init; } = new() { [1] = 1 };
        public string Status { get; set; } = "resting";
        /// <summary>
        /// Worked out at each read, so it follows Level and Skills: with 10 points at this level
        /// and skills at 3 and 4, it gives 3.
        /// </summary>
        public int Sp => HeroTable.Instance.SkillPointsAt(Level) - Skills.Values.Sum();
    }

    public List<Commander> Recruited { get; init; } = [];
}
