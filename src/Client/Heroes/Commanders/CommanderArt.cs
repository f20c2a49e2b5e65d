/*
 * Gives each commander specialization an icon by registering an alias from the name IconOf builds
 * to an existing emblem sprite.
 */
namespace tovo.Heroes;

internal sealed class CommanderArt : ISpriteSource
{
    private static readonly (Commander.Specialization Specialization, string Emblem)[] Emblems =
    [
        (Commander.Specialization.Leadership, "emblem_standard"),
        (Commander.Specialization.Gathering, "gatheringSpeed"),
        (Commander.Specialization.Aviation, "emblem_ranged"),
        (Commander.Specialization.Infantry, "emblem_infantry"),
        (Commander.Specialization.Tanks, "emblem_cavalry"),
        (Commander.Specialization.Monster, "emblem_monster"),
    ];

    /// <summary>
    /// Tanks gives "specialization-tanks". Register builds its aliases with this method too, so
    /// names obtained here match the registered ones.
    /// </summary>
    public static string IconOf(Commander.Specialization specialization) =>
        $"specialization-{specialization}".ToLowerInvariant();

    public void Register()
    {
        foreach (var (specialization, emblem) in Emblems)
            Sprites.Alias(IconOf(specialization), emblem);
    }
}
