/*
 * Binds each dynamic atlas type to the fixed path of its HD picture set, handed to the Atlas base
 * on construction; DynamicAtlases chooses among these types by enum value.
 */
namespace tovo.UI;

public sealed class Hero1Atlas() : Atlas("Atlases/Dynamic Atlases/Heros/Hero 1/HD/Hero1-HD");

public sealed class HeroLevelUpAtlas() : Atlas("Atlases/Dynamic Atlases/Heros/Hero Level Up/HD/HeroLevelUpAtlas-HD");

public sealed class BuildingScaffoldAtlas() : Atlas("Atlases/Dynamic Atlases/Building Scaffold/HD/BuildingScaffold-HD");

public sealed class ReportCardsAtlas() : Atlas("Atlases/Dynamic Atlases/ReportCards/HD/ReportCards-HD");

public sealed class BannersAtlas() : Atlas("Atlases/Dynamic Atlases/Banners/HD/Banners-HD");
