namespace tovo.Metrics;

/// <summary>Logs the links that are clicked in a label.</summary>
public sealed class Test : Component
{
    public void OnHrefClicked(string href) => Log.Information("Href clicked: {Link:l}", href);
}
