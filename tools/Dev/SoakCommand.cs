/*
 * Builds the "soak" command, which plays one run in a sandbox with the moves decided by a seed.
 * The parsed values pass through Run to Sandbox.Run, which is given Play as the method to call.
 * Play turns a false result from Soak.Run into an exception, and Run turns any exception into a
 * message and exit code 1.
 */
using System.CommandLine;
using Zund.Harness;
using Zund.LocalServer.Heroes;

namespace Zund.Dev;

internal static class SoakCommand
{
    /// <summary>
    /// Both the text thrown by Play and the text Run compares with, so the two must stay the same
    /// constant.
    /// </summary>
    private const string FaultsFound = "faults were found";

    public static Command Create()
    {
        var steps = new Option<int>("--steps") { Description = "How many moves", DefaultValueFactory = _ => 2000 };
        var seed = new Option<int>("--seed") { Description = "Decides the moves", DefaultValueFactory = _ => 1 };
        var save = new Option<string>("--save")
        {
            Description = "How far the player has come",
            DefaultValueFactory = _ => "midgame",
        };
        // Limits the names to those SaveOf can map.
        save.AcceptOnlyFromAmong("new", "tutorial", "midgame", "maxed");
        var leaders = new Option<Leaders>("--leaders") { Description = "Who leads the armies" };
        var rival = new Option<bool>("--rival") { Description = "A second client plays in the same world" };
        var haunt = new Option<string>("--haunt") { Description = "A button of the HUD to keep returning to" };
        var command = new Command("soak", "Plays at random on a bad link, and reports faults")
        {
            steps,
            seed,
            save,
            leaders,
            rival,
            haunt,
        };
        command.SetAction(given =>
            Run(
                SaveOf(given.GetValue(save)!),
                given.GetValue(seed),
                given.GetValue(steps),
                given.GetValue(leaders),
                given.GetValue(rival),
                given.GetValue(haunt) ?? ""
            )
        );
        return command;
    }

    /// <summary>
    /// "new" stands for NewPlayer and needs its own case; "midgame", for one, is parsed with case
    /// ignored.
    /// </summary>
    private static Saves SaveOf(string name) =>
        name == "new" ? Saves.NewPlayer : Enum.Parse<Saves>(name, ignoreCase: true);

    /// <summary>
    /// The parameters must keep the order and types of the arguments Run lists after the method,
    /// since the compiler does not check that call.
    /// </summary>
    private static void Play(Saves save, int seed, int steps, Leaders leaders, bool withRival, string haunt)
    {
        if (!Soak.Run(save, seed, steps, Console.Out, leaders, withRival, haunt))
            throw new PlayException(FaultsFound);
    }

    private static int Run(Saves save, int seed, int steps, Leaders leaders, bool withRival, string haunt)
    {
        try
        {
            Sandbox.Run("Soak", ((Delegate)Play).Method, save, seed, steps, leaders, withRival, haunt);
            return 0;
        }
        catch (Exception failure)
        {
            // Play's exception is looked for one level down, as the inner exception. If its
            // message matches, only the short text is printed; any other failure is printed whole,
            // with its stack trace.
            Console.Error.WriteLine(
                $"FAILED: {(failure.InnerException is { Message: FaultsFound } ? FaultsFound : failure)}"
            );
            return 1;
        }
    }
}
