namespace Zund.LocalServer;

/// <summary>Something that a connection can follow, and then hears the news of until it closes.</summary>
public readonly record struct Topic(string Kind, long Id = 0)
{
    public const string Cells = "cell";
    public const string Alliances = "alliance";

    public static Topic Of(Cell cell) => new(Cells, cell.Id);

    /// <summary>Its members follow it by themselves.</summary>
    public static Topic Alliance(int id) => new(Alliances, id);
}
