namespace Zund.LocalServer.Events;

/// <summary>The last digit of an event's id.</summary>
public enum EventKind
{
    Solo = 1,
    Alliance = 2,
    Kingdoms = 3,
    Royale = 4,
}
