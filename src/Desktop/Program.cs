/*
 * Builds the command line and turns it into a call: the bare command plays, serve runs the server
 * alone, and bake prepares the sprites. Any mistake found in parsing ends the program with exit
 * code 2 before an action runs, so the data folder is not even opened. Playing and serving both go
 * through Run, which holds that folder for as long as the work lasts and turns an exception into a
 * message and exit code 1.
 */
using System.CommandLine;
using System.Net.Sockets;
using Zund.Desktop;
using Zund.LocalServer;
using Zund.LocalServer.Heroes;

var data = new Option<string>("--data")
{
    Description = "The folder for everything the game writes",
    HelpName = "DIR",
    Recursive = true,
    DefaultValueFactory = _ => DataFolder.Default,
};
// Without the option there is no token, so the default passes. A folder named -saves is refused,
// but ./-saves is accepted.
data.Validators.Add(result =>
{
    if (result.Tokens is [{ Value: "" or ['-', ..] }])
        result.AddError("--data needs the name of a folder.");
});
var server = new Option<ServerAddress?>("--server")
{
    Description = "Play on this server instead of the built-in one",
    HelpName = "HOST[:PORT]",
    CustomParser = result =>
    {
        var address = ServerAddress.Parse(result.Tokens[0].Value);
        // Null also means that no server was given, so without this error a mistyped address would
        // start a game on the built-in one.
        if (address == null)
            result.AddError($"'{result.Tokens[0].Value}' is not a HOST or HOST:PORT.");
        return address;
    },
};
var shortcut = new Option<string?>("--shortcut")
{
    Description = "Start as if by this home-screen shortcut",
    HelpName = "ID",
};
var leaders = new Option<Leaders>("--leaders")
{
    Description = "Who leads the armies on the built-in server; a save works under both",
    HelpName = "lord|commanders",
    Recursive = true,
    CustomParser = result =>
    {
        var word = result.Tokens[0].Value;
        if (word is not ("lord" or "commanders"))
            result.AddError($"'{word}' is neither lord nor commanders.");
        // A wrong word yields Lord too, but its error keeps the action from running.
        return word == "commanders" ? Leaders.Commanders : Leaders.Lord;
    },
};
var port = new Option<ushort>("--port")
{
    Description = "The loopback port; 0 takes any free one",
    HelpName = "N",
    DefaultValueFactory = _ => ServerOptions.DefaultPort,
    CustomParser = result =>
    {
        // 70000 overflows and fails just as a word does. The number is then 0, and only the error
        // keeps that from meaning any free port.
        if (!ushort.TryParse(result.Tokens[0].Value, out var number))
            result.AddError($"'{result.Tokens[0].Value}' is not a port from 0 to {ushort.MaxValue}.");
        return number;
    },
};

var serve = new Command("serve", "Run the built-in server alone") { port };
serve.SetAction(given =>
    Run(given, "server", folder => Launcher.Serve(folder, given.GetValue(port), given.GetValue(leaders)))
);
var bake = new Command("bake", "Parse the art ahead of time; a step of publishing") { Hidden = true };
bake.SetAction(_ => Sprites.Bake());
var root = new RootCommand("Zund, a kingdom-strategy game") { server, data, leaders, shortcut, serve, bake };
root.SetAction(given =>
    Run(
        given,
        "zund",
        folder =>
            Launcher.Play(folder, given.GetValue(server), given.GetValue(shortcut), leaders: given.GetValue(leaders))
    )
);

var parsed = root.Parse(args);
return parsed.Errors is [var mistake, ..] ? Fail($"{mistake.Message} See --help.", 2) : parsed.Invoke();

int Run(ParseResult given, string program, Action<string> body)
{
    try
    {
        using var folder = DataFolder.Open(given.GetValue(data)!, program);
        body(folder.FullName);
        return 0;
    }
    catch (Exception error)
        when (error is LaunchException or SaveException or SocketException or IOException or UnauthorizedAccessException
        )
    {
        // These failures explain themselves by their message; the others below are also logged in
        // full.
        return Fail(error.Message, 1);
    }
    catch (Exception error)
    {
        Log.Fatal(error, "The game stopped");
        return Fail($"stopped by an error: {error.Message}", 1);
    }
    finally
    {
        // Runs after the catch blocks, so the log is still open when a fatal error is written to
        // it.
        DataFolder.CloseLog();
    }
}

static int Fail(string message, int code)
{
    Console.Error.WriteLine($"zund: {message}");
    return code;
}
