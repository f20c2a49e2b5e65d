using Zund.LocalServer;
using Zund.LocalServer.Accounts;
using Zund.LocalServer.Tests;

namespace Zund.Harness;

// The world that a scenario plays in. Its lords keep still until a scenario sets Server.LordsAct.
public sealed partial class Play
{
    private WorldSize _worldSize = WorldSize.Few;

    /// <summary>Logged in, in a world of another size than <see cref="WorldSize.Few"/>.</summary>
    public static Play From(Saves save, WorldSize world, params Area[] extraAreas)
    {
        var game = Blank().WithTutorial(save == Saves.Tutorial);
        game._worldSize = world;
        return game.StartGame(SeedOf(save), extraAreas).LogIn();
    }

    /// <summary>Logged in to <see cref="OldSave.WriteVersionOne"/>, some minutes after it was left.</summary>
    public static Play FromVersionOne()
    {
        var game = Blank();
        OldSave.WriteVersionOne(game.DataFolder);
        game.Time.Advance(TimeSpan.FromMinutes(10));
        game.StartGame(seed: null).Server.InWorld(world => world.Get<AccountBook>().Unclaimed = 1);
        return game.LogIn();
    }

    /// <summary>One of the lords that content/world/tables/lords.json names.</summary>
    public LordHandle Lord(string name) => Server.Lord(name);
}
