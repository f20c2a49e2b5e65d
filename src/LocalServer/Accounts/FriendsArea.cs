namespace Zund.LocalServer.Accounts;

/// <summary>The social network's friends: the lords who stand in for those who play, and who has been invited.</summary>
public sealed class FriendsArea : Area
{
    public sealed class Invitations
    {
        public List<string> Tokens { get; init; } = [];
    }

    // As many as the best gold mine takes gifts from.
    private const int FriendCount = 30;
    private const int MostInvitations = 500;
    private const int LongestToken = 512;

    /// <summary>The same for every player. The network knows each by his id as a text.</summary>
    public static IEnumerable<PlayerSummary> PlayingFriends(World world) => world.Lords.Take(FriendCount);

    public override void Register(Registry on) => on.Route("city.facebookHandler.logInviteRequest", NoteInvitations);

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(
            new
            {
                facebookInviteTokens = player.Find<Invitations>()?.Tokens,
                standInFriends = PlayingFriends(player.World)
                    .Select(lord => new
                    {
                        lord.Id,
                        lord.Name,
                        lord.AvatarId,
                    }),
            }
        );

    private static void NoteInvitations(Request request)
    {
        var invited = request.Player.Get<Invitations>().Tokens;
        foreach (var element in request.Body["inviteTokens"] as JsonArray ?? throw Refuse(InvalidRequest))
        {
            var token = (element as JsonValue)?.ToString();
            Require(token is { Length: > 0 and <= LongestToken } && invited.Count < MostInvitations);
            if (!invited.Contains(token))
                invited.Add(token);
        }
        ReferralsArea.AwaitGuests(request.Player);
    }
}
