namespace tovo.Heroes;

/// <summary>The badges of a skill's rank: as many chevrons, for a round numeral would pass for an info button.</summary>
internal sealed class SkillArt : ISpriteSource
{
    public void Register()
    {
        for (var rank = 1; rank <= 3; rank++)
            Sprites.Alias($"level {rank}", $"skill_rank_{rank}");
    }
}
