namespace tovo.Net;

/// <summary>How the screens of the log-in lie on each other, all of them above the game.</summary>
public static class LoadingOrder
{
    /// <summary>Under the modals, which ask its questions.</summary>
    public const int Account = SortingOrder.Modals - 100;
    public const int Splash = SortingOrder.Loading;
    public const int Services = SortingOrder.Loading + 100;
    public const int Preloader = SortingOrder.Loading + 200;
    public const int Connection = SortingOrder.Loading + 300;
    public const int Maintenance = SortingOrder.Loading + 400;
}
