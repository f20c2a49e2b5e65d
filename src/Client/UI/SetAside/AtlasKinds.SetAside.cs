/*
 * Gives each atlas a type of its own, whose constructor only hands a fixed path to Atlas. Type and
 * path names can differ: ArenaMapAtlas points at the "KingdomMapAtlas - Lava" folder, and
 * CastleAtlas has no HD folder.
 */
namespace tovo.UI;

public sealed class UIGameAnimations() : Atlas("Atlases/UIAnimations/HD/UIAnimationsAtlas-HD");

public sealed class KingdomMapAtlas() : Atlas("Atlases/KingdomMapAtlas/HD/KingdomMapAtlas-HD");

public sealed class KingdomMapAtlas2() : Atlas("Atlases/KingdomMapAtlas2/HD/KingdomMapAtlas2-HD");

public sealed class UrbanBuildingsAtlas() : Atlas("Atlases/UrbanBuildings/HD/UrbanBuildingsAtlas-HD");

public sealed class RuralBuildingsAtlas() : Atlas("Atlases/RuralBuildings/HD/RuralBuildingsAtlas-HD");

public sealed class HeroEquipmentAtlas() : Atlas("Atlases/HeroEquipment/HD/HeroEquipmentAtlas2-HD");

public sealed class ArenaMapAtlas() : Atlas("Atlases/KingdomMapAtlas - Lava/HD/KingdomMapAtlasLava-HD");

public sealed class CastleAtlas() : Atlas("Atlases/Castle/Castle");
