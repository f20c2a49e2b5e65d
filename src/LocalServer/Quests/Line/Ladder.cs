namespace Zund.LocalServer.Quests;

/// <summary>City quests that ask for ever more of one thing. Only the lowest open rung is offered.</summary>
public abstract class Ladder
{
    public const string Build = "build";
    public const string Train = "train";
    public const string Research = "research";

    /// <summary>The client's list for it.</summary>
    public abstract string Category { get; }
    public virtual bool IsSkippable => false;

    /// <summary>Offered only when there is nothing more useful to do.</summary>
    public virtual bool IsLastResort => false;
    public IReadOnlyList<CityQuest> Rungs { get; protected init; } = [];

    protected static CityQuestTable Table => CityQuestTable.Instance;

    public abstract long ProgressOf(Player player);
}
