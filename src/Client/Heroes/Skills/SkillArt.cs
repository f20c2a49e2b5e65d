namespace tovo.Heroes;

/// <summary>The badges of a skill's rank.</summary>
internal sealed class SkillArt : ISpriteSource
{
    public void Register()
    {
        Sprites.Alias("level 1", "badge_one");
        Sprites.Alias("level 2", "badge_two");
        Sprites.Alias("level 3", "badge_three");
    }
}
