/*
 * Writes a saved game at a chosen stage of progress into a folder, for trying the game from there.
 * Create declares the arguments, and its action leaves the writing to Seeds.
 */
using System.CommandLine;
using Zund.LocalServer;

namespace Zund.Dev;

internal static class SeedCommand
{
    public static Command Create()
    {
        var seed = new Argument<string>("seed") { Description = "How far the player has come" };
        // The choices come from the enum itself, so a new Seed appears here unaided. Unknown words
        // are refused before the action runs; the names are in lower case, hence ignoreCase when
        // parsing.
        seed.AcceptOnlyFromAmong([.. Enum.GetNames<Seed>().Select(name => name.ToLowerInvariant())]);
        var data = new Option<string>("--data")
        {
            Description = "A folder without a saved game",
            HelpName = "DIR",
            Required = true,
        };
        var command = new Command("seed", "Writes a saved game for ./run --data DIR") { seed, data };
        command.SetAction(arguments =>
        {
            var folder = Path.GetFullPath(arguments.GetValue(data)!);
            try
            {
                Seeds.Write(Enum.Parse<Seed>(arguments.GetValue(seed)!, ignoreCase: true), folder, TimeProvider.System);
                Console.WriteLine($"Play it with ./run --data {folder}");
                return 0;
            }
            catch (Exception error) when (error is SaveException or IOException or UnauthorizedAccessException)
            {
                // Only a save or file error is cut down to its message; other exceptions are not
                // caught here.
                Console.Error.WriteLine(error.Message);
                return 1;
            }
        });
        return command;
    }
}
