/*
 * Exposes the static data's Levels and Skills through getters that copy nothing.
 */
namespace tovo;

// What nothing calls now.
public sealed partial class Commander
{
    public sealed partial class StaticData
    {
        public List<Level> LevelsDefinition => Levels;
        public List<Skill> SkillsDefinition => Skills;
    }
}
