namespace Zund.Engine;

/// <summary>The one scale of canvases, from back to front. Add to a step to sort within it.</summary>
public static class SortingOrder
{
    public const int World = 0;
    public const int Hud = 1000;
    public const int Blocking = 2000;
    public const int Windows = 3000;
    public const int Screens = 4000;
    public const int Modals = 5000;
    public const int Guides = 6000;
    public const int Toasts = 7000;
    public const int Loading = 8000;
    public const int System = 9000;
}
