namespace Zund.LocalServer.Alliances;

/// <param name="Type">The kind of the timer.</param>
/// <param name="What">The building, research, piece of equipment or supply.</param>
public sealed record HelpRequest(int UserId, string Type, int What, int Level, int Wanted)
{
    public List<int> HelperIds { get; init; } = [];

    public bool Awaits(int helperId) => helperId != UserId && HelperIds.Count < Wanted && !HelperIds.Contains(helperId);

    /// <param name="isOver">The client drops a request that has had all its help, and in no other way.</param>
    public object Describe(World world, bool isOver = false) =>
        new
        {
            UserId,
            playerName = world.Summary(UserId).Name,
            Type,
            What,
            Level,
            helps_requested = Wanted,
            helps_received = isOver ? Wanted : HelperIds.Count,
            helpers = HelperIds.ToDictionary(id => id, _ => true),
        };
}
