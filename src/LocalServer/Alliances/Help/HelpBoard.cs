namespace Zund.LocalServer.Alliances;

/// <summary>An alliance's requests for help, each until its timer ends. Part of the world's state, under the alliance's id.</summary>
public sealed class HelpBoard
{
    internal const string Push = "onHelpRequest";

    public List<HelpRequest> Requests { get; init; } = [];

    public HelpRequest? Find(int userId, string type) =>
        Requests.Find(request => request.UserId == userId && request.Type == type);

    /// <summary>Puts a request up, in place of that member's last one for the same timer.</summary>
    internal static void Post(World world, int allianceId, HelpRequest request)
    {
        var requests = world.Get<HelpBoard>(allianceId).Requests;
        requests.RemoveAll(other => other.UserId == request.UserId && other.Type == request.Type);
        requests.Add(request);
        Announce(world, allianceId, request);
    }

    internal static void TakeDown(World world, int allianceId, Predicate<HelpRequest> isOver)
    {
        foreach (var request in world.Peek<HelpBoard>(allianceId)?.Requests.FindAll(isOver) ?? [])
        {
            var board = world.Get<HelpBoard>(allianceId);
            board.Requests.Remove(board.Find(request.UserId, request.Type)!);
            Announce(world, allianceId, request, isOver: true);
        }
    }

    internal static void Announce(World world, int allianceId, HelpRequest request, bool isOver = false) =>
        world.Publish(
            Topic.Alliance(allianceId),
            Push,
            request.Describe(world, isOver),
            (request.UserId, request.Type)
        );
}
