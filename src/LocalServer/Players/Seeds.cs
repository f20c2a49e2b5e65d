using Zund.LocalServer.Accounts;

namespace Zund.LocalServer;

/// <summary>Ready-made saves for trying things out and for scenarios to start from.</summary>
public static class Seeds
{
    /// <summary>Writes a save with one player, who goes to the first device that logs in.</summary>
    public static void Write(Seed seed, string dataFolder, TimeProvider clock)
    {
        if (File.Exists(Path.Combine(dataFolder, SaveFile.FileName)))
            throw new SaveException($"{dataFolder} already holds a saved game. Choose an empty folder.");
        new GameLoop(
            new ServerOptions
            {
                DataFolder = dataFolder,
                Clock = clock,
                Seed = seed,
                RandomSeed = 1,
            }
        ).Dispose();
    }

    public static T Pick<T>(this Seed seed, T fresh, T midgame, T maxed) =>
        seed switch
        {
            Seed.Midgame => midgame,
            Seed.Maxed => maxed,
            _ => fresh,
        };

    /// <summary>How long ago the seeded player, and his world with him, began.</summary>
    public static TimeSpan Age(this Seed seed) => TimeSpan.FromDays(seed.Pick(0, 20, 400));

    internal static void Plant(World world, Seed seed)
    {
        var accounts = world.Get<AccountBook>();
        if (accounts.PlayerCount == 0)
            accounts.Unclaimed = world.CreatePlayer(seed).Id;
    }
}
