using System.CommandLine;
using Zund.Desktop;
using Zund.Harness;

namespace Zund.Dev;

/// <summary>The theme's controls in the real window, to try the mouse and the keyboard on.</summary>
internal static class SamplerCommand
{
    public static Command Create()
    {
        var command = new Command("sampler", "Opens a window with every themed control");
        command.SetAction(_ =>
        {
            GameWindow.RequireDisplay();
            using var window = new GameWindow();
            Stage.Reset(TimeProvider.System);
            Input.Escaped += Stage.RequestQuit;
            Ui.Canvas(SortingOrder.Screens).With(ThemeGallery.ControlSheet()).In(Stage.Root);
            window.Run();
        });
        return command;
    }
}
