using System.CommandLine;
using Zund.Harness;

namespace Zund.Dev;

internal static class SoakCommand
{
    public static Command Create()
    {
        var steps = new Option<int>("--steps") { Description = "How many moves", DefaultValueFactory = _ => 2000 };
        var seed = new Option<int>("--seed") { Description = "Decides the moves", DefaultValueFactory = _ => 1 };
        var save = new Option<string>("--save")
        {
            Description = "How far the player has come",
            DefaultValueFactory = _ => "midgame",
        };
        save.AcceptOnlyFromAmong("new", "midgame", "maxed");
        var command = new Command("soak", "Plays at random on a bad link, and reports faults") { steps, seed, save };
        command.SetAction(given => Run(SaveOf(given.GetValue(save)!), given.GetValue(seed), given.GetValue(steps)));
        return command;
    }

    private static Saves SaveOf(string name) =>
        name == "new" ? Saves.NewPlayer : Enum.Parse<Saves>(name, ignoreCase: true);

    private static int Run(Saves save, int seed, int steps)
    {
        try
        {
            Sandbox.Run("Soak", ((Delegate)Soak.Run).Method, save, seed, steps, Console.Out);
            return 0;
        }
        catch (Exception failure)
        {
            Console.Error.WriteLine($"FAILED: {GalleryRunner.Describe(failure)}");
            return 1;
        }
    }
}
