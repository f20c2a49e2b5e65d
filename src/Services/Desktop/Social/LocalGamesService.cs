/*
 * Signs in a made-up player and keeps that player's achievements, best scores and session count in
 * the identities file. SignIn sets _user, on which the other members depend; changes to Progress
 * reach the disk through Identities.Save. Callbacks and sheets go through the desk's queues, so
 * nothing is answered during the call itself.
 */
namespace Zund.Services;

/// <summary>Stands in for the games service: a picker of local identities, each with its achievements and scores.</summary>
public sealed class LocalGamesService(string path, StandInDesk desk) : IGamesService
{
    private LocalPerson? _user;

    public bool IsSignedIn => _user != null;
    public string UserId => _user?.Id ?? "";
    public string DisplayName => _user?.Name ?? "";
    public string ServerAuthCode => _user == null ? "" : Identities.TokenOf(_user);
    public bool DebugLogEnabled { get; set; }

    /// <summary>
    /// The file is read on first use, not when the services are put together.
    /// </summary>
    private LocalIdentities Identities => field ??= new LocalIdentities(path);
    /// <summary>
    /// With nobody signed in, each access gives a new empty object, so reads need no null check and
    /// changes made to it vanish.
    /// </summary>
    private LocalIdentities.Progress Progress => _user == null ? new() : Identities.ProgressOf(_user);

    // A local code never goes stale, so there is nothing to set up.
    public void Activate(bool forceFreshAuthCode) { }

    public void SignIn(Action<bool> completed) =>
        Identities.Choose(
            desk,
            isGamesService: true,
            person =>
            {
                _user = person;
                // After a cancelled pick this counts on a throwaway object, and completed receives
                // false.
                Progress.Sessions++;
                Identities.Save();
                completed(IsSignedIn);
            }
        );

    public void GetAnotherServerAuthCode(Action<string> completed) => desk.Later(() => completed(ServerAuthCode));

    public void SignOut() => Identities.Remember(_user = null);

    public void LoadAchievements(Action<IReadOnlyList<GamesAchievement>>? completed) =>
        desk.Later(() => completed?.Invoke([.. Progress.Achievements.Select(id => new GamesAchievement(id, true))]));

    public void ReportProgress(string achievementId, double percent)
    {
        // Partial progress is not kept. Add returns false for an achievement already unlocked, so
        // a repeat writes nothing.
        if (percent >= 100 && Progress.Achievements.Add(achievementId))
            Identities.Save();
    }

    public void ReportScore(string leaderboardId, long score)
    {
        // An unlisted board counts as 0, so only a positive score can be its first entry; later
        // ones must beat the best.
        if (score <= Progress.Scores.GetValueOrDefault(leaderboardId))
            return;
        Progress.Scores[leaderboardId] = score;
        Identities.Save();
    }

    public void ShowAchievements() => desk.Show(new StandInSheet.Achievements(Progress.Achievements));

    public void ShowLeaderboards() =>
        desk.Show(
            new StandInSheet.Leaderboards([
                .. Identities.People.Select(person => (person, Identities.ProgressOf(person).Scores)),
            ])
        );

    public void GetPlayerStats(Action<GamesPlayerStats> completed) =>
        desk.Later(() => completed(new GamesPlayerStats(IsSignedIn ? 0 : 1) { NumberOfSessions = Progress.Sessions }));
}
