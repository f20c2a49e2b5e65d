using Zund.LocalServer;

namespace Zund.Harness;

// The lords. They keep still until a scenario sets Server.LordsAct.
public sealed partial class Play
{
    private WorldSize _worldSize = WorldSize.Few;

    /// <summary>Logged in, in a world of another size than <see cref="WorldSize.Few"/>.</summary>
    public static Play From(Saves save, WorldSize world, params Area[] extraAreas)
    {
        var game = Blank();
        game._worldSize = world;
        return game.StartGame(SeedOf(save), extraAreas).LogIn();
    }

    /// <summary>One of the lords that content/world/tables/lords.json names.</summary>
    public LordHandle Lord(string name) => Server.Lord(name);
}
