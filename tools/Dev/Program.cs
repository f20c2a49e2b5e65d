using System.CommandLine;
using Serilog;
using Zund.Dev;

Serilog.Log.Logger = new LoggerConfiguration().MinimumLevel.Warning().WriteTo.Console().CreateLogger();
return new RootCommand("Zund's development tools")
{
    // Only listed here: ./dev starts it as a program of its own, built as the game is.
    new Command("bench", "Measures the speed of the real window; --details lists every screen"),
    CompareCommand.Create(),
    GalleryCommand.Create(),
    LoadCommand.Create(),
    LoudnessCommand.Create(),
    SamplerCommand.Create(),
    SeedCommand.Create(),
    SheetCommand.Create(),
    SoakCommand.Create(),
}
    .Parse(args)
    .Invoke();
