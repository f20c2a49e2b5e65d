/*
 * Registers the sprites that reports use in each season except None: an alias that ties the
 * report's outpost name to the map's fort sprite, and three pictures that join a monster with the
 * season's common token.
 */
namespace tovo.Reports;

/// <summary>The monsters and the fort as reports of each season show them.</summary>
internal sealed class ReportArt : ISpriteSource
{
    private const float TokenSize = 0.3f;

    public void Register()
    {
        foreach (var season in Enum.GetValues<SpecialEventType>().Except([SpecialEventType.None]))
        {
            Sprites.Alias(
                SpecialEventHandler.GetReportSpriteName(season, "BanditsOutpost"),
                SpecialEventHandler.GetMapFortSprite(season)
            );
            // The monster's name serves twice, as the base picture and as part of the name that
            // the joined picture is registered under.
            foreach (var monster in (string[])["wraith_monster", "ogre_monster", "dragon_monster"])
                Sprites.Compose(
                    SpecialEventHandler.GetReportSpriteName(season, monster),
                    monster,
                    SpecialEventHandler.GetTokenSpriteName(TokenType.Common, season),
                    TokenSize
                );
        }
    }
}
