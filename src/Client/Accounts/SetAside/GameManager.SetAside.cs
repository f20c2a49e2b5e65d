/*
 * Holds server requests and social sign-in steps of the game manager. The requests go through
 * Server.Ask, which is given a function that builds the RequestManager call around a response,
 * along with handlers for the outcome. The Facebook steps form a chain: CheckFBInitStatus starts
 * CallFBInit if needed, its completion runs OnInitComplete, and that logs in and then fetches the
 * user's name. Ratings from a platform dialog are translated into the game's own rating answers.
 */
namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    public bool isSocialAuthenticating => mAuthenticating;

    /// <summary>How a platform's own rating dialog ends.</summary>
    public enum NativeRating
    {
        Closed,
        Rated,
        Remind,
        Declined,
    }

    /// <summary>
    /// Does nothing once Social is initialized, so the login that follows initialization is not
    /// started again from here.
    /// </summary>
    public void CheckFBInitStatus()
    {
        if (!Social.IsInitialized)
            CallFBInit();
    }

    /// <summary>Without an item. The name itself arrives with the server's next record of the player.</summary>
    public void SetUserName(string name) =>
        Server.Ask(
            this,
            response => m_RequestManager.SetUserName(name, response),
            answered: UpdateUserName.Fire,
            loader: true
        );

    /// <summary>
    /// The player sees a message only when the claim is accepted; a refusal goes to the log alone.
    /// </summary>
    public void ClaimGoogleQuestReward(string questId) =>
        Server.Ask(
            this,
            response => m_RequestManager.ClaimGoogleQuestReward(response, questId),
            accepted: _ =>
            {
                Log.Information("CLAIMED GOOGLE QUEST REWARD SUCCESFUL");
                UIGeneralModal.InformTerms("GoogleQuests", "GoogleQuestRewardCollected");
            },
            refused: _ => Log.Error("FAILED GOOGLE QUEST CLAIM REWARD")
        );

    /// <summary>
    /// Adds the ids of completed achievements to the set. Ids already there stay, and loading the
    /// same list twice changes nothing.
    /// </summary>
    private void ProcessLoadedAchievements(IReadOnlyList<GamesAchievement> achievements) =>
        mUnlockedAchievements.UnionWith(achievements.Where(one => one.Completed).Select(one => one.Id));

    public void StartGoogleQuest(string questId, string eventId, DateTime startDate, DateTime endDate, int milestone) =>
        Server.Ask(
            this,
            response => m_RequestManager.StartGoogleQuest(response, questId, eventId, startDate, endDate, milestone),
            accepted: _ => Log.Information("START GOOGLE QUEST SUCCESFUL"),
            refused: refusal =>
            {
                // An empty JSON object adds nothing to the log line, so code 7 ends it as
                // "CODE:7"; any other message follows the code after the dashes. The l format
                // keeps the text free of quotes.
                var message = refusal.Message is JsonObject { Count: 0 } ? "" : $"----- MESSAGE: {refusal.Message}";
                Log.Error("FAILED GOOGLE QUEST START; CODE:{Code}{Message:l}", refusal.Code, message);
            }
        );

    /// <summary>The service cannot tell, so every identity is taken to have played.</summary>
    public bool HasProgress(string gpUserId) => true;

    /// <param name="account">"mobile" for this device's account, "googlePlay" for the one that the identity owns.</param>
    public Routine IChooseGooglePlayLinkAccount(
        string account,
        Action FailedResponse,
        Action<bool> SuccesfulResponse
    ) =>
        ChangeGamesAccount(
            response => m_RequestManager.ChooseGooglePlayLinkAccount(response, account),
            FailedResponse,
            SuccesfulResponse
        );

    /// <summary>
    /// A failure ends here, and only a success goes on to load the achievements.
    /// </summary>
    private void ProcessAuthentication(bool success)
    {
        if (!success)
        {
            Log.Information("Failed to authenticate");
            return;
        }
        Log.Information("Authenticated, checking achievements");
        mAuthenticating = false;
        Games.LoadAchievements(null);
    }

    /// <summary>
    /// Rated, Remind and Declined become yes, later and no. Closed, like any unknown value, becomes
    /// null and sends no answer, as the player has not given one.
    /// </summary>
    public void OnRatePopUpClose(NativeRating result)
    {
        RateMyAppOption? option = result switch
        {
            NativeRating.Rated => RateMyAppOption.yes,
            NativeRating.Remind => RateMyAppOption.later,
            NativeRating.Declined => RateMyAppOption.no,
            _ => null,
        };
        if (option != null)
            AnswerRating(option.Value, trigger: "");
    }

    private void CallFBInit() => Social.Init(OnInitComplete, gameShown: _ => { });

    /// <summary>
    /// Runs once Social has finished initializing; the name is fetched only after a successful
    /// login.
    /// </summary>
    private void OnInitComplete() =>
        CallFBLogin(isLoggedIn =>
        {
            if (isLoggedIn)
                GetFBUserName();
        });
}
