using System.CommandLine;
using Serilog;
using Zund.Dev;

Serilog.Log.Logger = new LoggerConfiguration().MinimumLevel.Warning().WriteTo.Console().CreateLogger();
return new RootCommand("Zund's development tools")
{
    GalleryCommand.Create(),
    SamplerCommand.Create(),
    SeedCommand.Create(),
    SheetCommand.Create(),
}
    .Parse(args)
    .Invoke();
