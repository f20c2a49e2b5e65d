namespace tovo.Accounts;

/// <summary>Through this a page that hosts the game can tell its address, which the Facebook log-in passes on.</summary>
public static class FBcanvas
{
    public static string windowLocationHref { get; private set; } = "";

    public static void SetWindowLocationHref(string href) => windowLocationHref = href;
}
