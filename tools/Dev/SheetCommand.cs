/*
 * Draws the sprites that match a filter into one PNG, with all groups joined, where the gallery
 * command writes a sheet for each group.
 */
using System.CommandLine;

namespace Zund.Dev;

/// <summary>A quick look at some art while drawing it.</summary>
internal static class SheetCommand
{
    public static Command Create()
    {
        var file = new Argument<string>("file") { Description = "The PNG to write" };
        var filter = new Argument<string>("filter")
        {
            Description = "Comma-separated parts of a sprite's folder, painter class or name",
            DefaultValueFactory = _ => "",
        };
        var cell = new Option<int>("--cell") { Description = "Pixels for each sprite", DefaultValueFactory = _ => 160 };
        var command = new Command("sheet", "Draws sprites side by side") { file, filter, cell };
        command.SetAction(arguments =>
        {
            // Has to come before Groups, so that this assembly's sprites are among those it looks
            // through; ConvertJson only serves to name the assembly.
            Sprites.Include(typeof(ConvertJson).Assembly);
            var sprites = ContactSheet.Groups(arguments.GetValue(filter)!).SelectMany(group => group).ToList();
            ContactSheet.Save(sprites, arguments.GetValue(file)!, arguments.GetValue(cell));
            Console.WriteLine($"{sprites.Count} sprites");
            // With no match the exit code is 1, so a mistyped filter shows.
            return sprites.Count > 0 ? 0 : 1;
        });
        return command;
    }
}
