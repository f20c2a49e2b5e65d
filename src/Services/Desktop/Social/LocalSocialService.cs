/*
 * Plays a social network from local data. LogIn has LocalIdentities choose a person and sets _user
 * and AccessToken, which LogOut clears again. Graph needs that person and leaves the reply to
 * Answer, which selects it by path. Replies are anonymous objects serialised to JSON, so their
 * property names are the field names that a caller reads. Results come through the desk's queues,
 * never during the call itself.
 */
using System.Text.Json;

namespace Zund.Services;

/// <summary>Stands in for the social network: a picker of local identities, who all have the same made-up friends.</summary>
public sealed class LocalSocialService(string path, StandInDesk desk, TimeProvider clock, ReportLog? log = null)
    : ISocialService
{
    private static readonly SocialResult Cancelled = Reply(new { cancelled = true });

    /// <summary>
    /// Ids run from invite-0 to invite-15. Portraits alternate between two series: index 4 gives
    /// avatar_102 and index 5 gives avatar_202.
    /// </summary>
    private static readonly LocalPerson[] Invitable =
    [
        .. (
            "Anne Thatcher,Ben Fairweather,Cara Lindqvist,Dev Anand,Elsa Brook,Finn Harrow,Greta Moss,Hugo Penn,"
            + "Iris Calder,Joanna Reed,Kofi Mensah,Lena Hartwig,Marco Bellini,Nadia Sorel,Oscar Quill,Priya Nair"
        )
            .Split(',')
            .Select((name, i) => new LocalPerson($"invite-{i}", name, $"avatar_{1 + i % 2}{i / 2:00}")),
    ];

    private LocalPerson? _user;
    /// <summary>
    /// Numbers the accepted invitations; it is not stored, so it starts again with each run.
    /// </summary>
    private int _requests;

    public bool IsInitialized { get; private set; }
    public bool IsLoggedIn => AccessToken != null;
    public SocialToken? AccessToken { get; private set; }
    public SocialToken? AuthenticationToken => AccessToken;

    /// <summary>The friends who play the game too: some of the lords, whom the local server names at each log-in.</summary>
    public IReadOnlyList<LocalPerson> PlayingFriends { get; set; } = [];

    private LocalIdentities Identities => field ??= new LocalIdentities(path);

    public void Init(Action completed, Action<bool>? gameShown = null) =>
        desk.Later(() =>
        {
            // Set before the callback, which may therefore log in or check the flag at once.
            IsInitialized = true;
            completed();
        });

    public void LogIn(IReadOnlyList<string> readPermissions, Action<SocialResult> completed) =>
        Identities.Choose(
            desk,
            isGamesService: false,
            person =>
            {
                // Read when the choice is delivered, so the 60 days do not include the time the
                // picker stood open.
                var expiry = clock.GetUtcNow().UtcDateTime.AddDays(60);
                _user = person;
                // A cancelled log-in also clears an earlier token, so _user and AccessToken are
                // set or null together.
                AccessToken = person == null ? null : new SocialToken(person.Id, Identities.TokenOf(person), expiry);
                completed(person == null ? Cancelled : new SocialResult("{}", Token: AccessToken));
            }
        );

    public void LogOut()
    {
        AccessToken = null;
        // Forgetting the person on disk as well makes the next LogIn show the picker instead of
        // signing the same one in silently.
        Identities.Remember(_user = null);
    }

    /// <summary>
    /// The person is looked at on delivery, not at the call: logging out in between turns the reply
    /// into an error.
    /// </summary>
    public void Graph(string path, HttpMethod method, Action<SocialResult>? completed = null) =>
        desk.Later(() => completed?.Invoke(_user == null ? new(Error: "Nobody is logged in") : Answer(path, _user)));

    /// <summary>
    /// Written at once, without the desk, and skipped when there is no log.
    /// </summary>
    public void LogPurchase(decimal value, string currency, IReadOnlyDictionary<string, string> parameters) =>
        log?.Write(
            "social",
            "purchase",
            new
            {
                value,
                currency,
                parameters,
            }
        );

    /// <summary>
    /// The request number rises only when the invitation is accepted. The reply then repeats all of
    /// the recipients, since the sheet is answered as a whole.
    /// </summary>
    public void AppRequest(
        string message,
        IReadOnlyList<string> to,
        string data,
        string title,
        Action<SocialResult> completed
    ) =>
        desk.Show(
            new StandInSheet.Invitation(title, message, to.Count)
            {
                Answered = choice =>
                    completed(choice == null ? Cancelled : Reply(new { request = $"{++_requests}", to })),
            }
        );

    private static SocialResult Reply(object body) => new(JsonSerializer.Serialize(body));

    private static SocialResult List(IEnumerable<LocalPerson> people) => Reply(new { data = people.Select(Describe) });

    /// <summary>
    /// The sprite prefix in the url tells the game to use one of its own pictures, and
    /// is_silhouette = false marks it as a real portrait.
    /// </summary>
    private static object Describe(LocalPerson person) =>
        new
        {
            id = person.Id,
            name = person.Name,
            picture = new { data = new { url = LocalPerson.SpriteScheme + person.Portrait, is_silhouette = false } },
        };

    /// <summary>
    /// Repeats the id parameter as the page's url; title and price are the same for every product.
    /// </summary>
    private static SocialResult ProductPage(string query) =>
        Reply(
            new
            {
                url = System.Web.HttpUtility.ParseQueryString(query)["id"],
                title = "Handful of Gold",
                data = new { price = new[] { new { amount = "0.99", currency = "USD" } } },
            }
        );

    /// <summary>
    /// The path is compared without its query and trailing slashes, so "me/friends/?limit=5" is
    /// answered as "me/friends". Friends to leave out are found in the query by their quoted ids;
    /// the closing quote keeps 'invite-1' from also matching 'invite-10'. The arm for a person's
    /// own id comes after the fixed paths and knows only the playing friends and the user.
    /// </summary>
    private SocialResult Answer(string query, LocalPerson user) =>
        query.Split('?')[0].TrimEnd('/') switch
        {
            "" when query.Contains("scrape=true") => ProductPage(query),
            "me" => Reply(Describe(user)),
            "me/permissions" => Reply(new { success = true }),
            "me/friends" => List(PlayingFriends),
            "me/invitable_friends" => List(Invitable.Where(friend => !query.Contains($"'{friend.Id}'"))),
            var id when PlayingFriends.Append(user).FirstOrDefault(one => one.Id == id) is { } person => Reply(
                Describe(person)
            ),
            _ => new SocialResult(Error: "There is no such object"),
        };
}
