/*
 * Names the atlases by path; Atlas cuts these to GameAtlas, UIAtlas and ResearchAtlas.
 */
namespace tovo.UI;

public sealed class GameAtlas() : Atlas("Atlases/Game/HD/GameAtlas-HD");

public sealed class UIGameAtlas() : Atlas("Atlases/UI/HD/UIAtlas-HD");

public sealed class ResearchAtlas() : Atlas("Atlases/Research/HD/ResearchAtlas-HD");
