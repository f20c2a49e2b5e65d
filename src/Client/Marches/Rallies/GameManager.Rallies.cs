/*
 * Keeps the game's rallies in step with the server. Pushes bound in BindRallyPushes reach
 * RefreshRally and RefreshRallyMember, which change the two rally dictionaries, the start timers
 * and the members, then raise signals. A rally is held under its owner's user id, in Rallies if it
 * is offensive and in DefensiveRallies if not. News of a member whose rally is still unknown waits
 * in a coroutine and is then handled again from the start.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>
    /// With the interval below, 11 checks of 0.25 seconds make a wait of at most about 2.75
    /// seconds.
    /// </summary>
    private const int MaxRallyChecks = 11;
    private const float RallyCheckInterval = 0.25f;

    public static Signal UpdateRally { get; } = new();

    /// <summary>Raised with the member's user id.</summary>
    public static Signal<uint> UpdateRallyMember { get; } = new();

    public bool UserIsRallyTarget() => PlayerIncomingMarches.Any(march => march.MarchType == March.Type.Rally);

    /// <summary>
    /// Timers are matched by rally id and not by object, because each update of a rally makes a new
    /// Rally.
    /// </summary>
    public void SetStartRallyTimer(StartRallyTimer rallyTimer, uint rallyID) =>
        KeepTimer(Game.Instance.StartRallyTimers, rallyTimer, timer => timer.ActiveRally.ID == rallyID);

    public void RefreshRally(JsonNode? data)
    {
        // A cancellation needs only the owner's id, which is also the rally's id. Without an owner
        // nothing is removed, but the march menu is still told.
        if (!data.Has("cancelled"))
            StoreRally(data);
        else if (data.GetValue("owner") is { } owner)
            CancelRally(owner.UInt("id"));
        UpdateMarchMenu.Fire();
    }

    public void RefreshRallyMember(JsonNode? data)
    {
        if (data.GetValue("member") is not { } json)
            return;
        var member = new RallyMember(json);
        var rally = Game.Instance.FindRally(data.UInt("rallyId"));
        // Removal comes before the null check on purpose: a member leaving an unknown rally needs
        // no wait, and RemoveRallyMember accepts null.
        if (data.Has("isRemoved"))
            RemoveRallyMember(rally, member.ID);
        else if (rally != null)
            StoreRallyMember(rally, member);
        else
        {
            // Returns without raising the signal, as nothing has been stored yet. The later call
            // raises it.
            StartRoutine(Server.UntilLogIn(CheckAndWaitForRally(data)));
            return;
        }
        UpdateRallyMember.Fire(member.ID);
    }

    /// <summary>News of a member can overtake the news of the rally itself. It is held back for a few seconds, then dropped.</summary>
    private IEnumerator CheckAndWaitForRally(JsonNode? data)
    {
        for (var check = 0; check < MaxRallyChecks; check++)
        {
            yield return Wait.Seconds(RallyCheckInterval);
            if (Game.Instance.FindRally(data.UInt("rallyId")) == null)
                continue;
            // The rally was found just above with no yield in between, so this call takes the
            // storing branch and does not start another wait.
            RefreshRallyMember(data);
            yield break;
        }
    }

    private static void StoreRally(JsonNode? data)
    {
        // An update need not repeat the owner's alliance, so the rally is looked up on both sides.
        var held = Game.Instance.FindRally(data.GetValue("owner").UInt("id"));
        var rally = new Rally(held, data);
        // When the side has changed, the old entry must go first, or the same rally would stand in
        // both dictionaries.
        if (held != null && held.IsOffensive != rally.IsOffensive)
            ForgetRally(rally.ID);
        (rally.IsOffensive ? Game.Instance.Rallies : Game.Instance.DefensiveRallies)[rally.ID] = rally;
        // Who has called the rally himself needs no call to join it.
        if (held == null && rally.ID != Game.Instance.User.Id && rally.Target is { } target)
            UINotification.Instance.Show(
                RallyAnnouncement.Title(rally),
                RallyAnnouncement.Text(rally, target),
                "rally_icon"
            );
        UpdateRally.Fire();
    }

    private static void CancelRally(uint id)
    {
        ForgetRally(id);
        DropTimer(Game.Instance.StartRallyTimers, timer => timer.ActiveRally.ID == id);
        UpdateRally.Fire();
    }

    /// <summary>
    /// Removes the id from both sides, so callers need not know which one holds it. An id that is
    /// absent from one does no harm.
    /// </summary>
    private static void ForgetRally(uint id)
    {
        Game.Instance.Rallies.Remove(id);
        Game.Instance.DefensiveRallies.Remove(id);
    }

    private void StoreRallyMember(Rally rally, RallyMember member)
    {
        // Must be worked out before the member is stored, since afterwards the key is always
        // there. It is true only for the first news of the player himself, so later updates do not
        // set the timer again.
        var hasJoined = member.ID == Game.Instance.User.Id && !rally.Members.ContainsKey(member.ID);
        rally.Members[member.ID] = member;
        if (!hasJoined)
            return;
        SetStartRallyTimer(new(rally), rally.ID);
        // Joining can only turn the flag on, and only for an offensive rally.
        rally.CountsAsMarch |= rally.IsOffensive;
    }

    private static void RemoveRallyMember(Rally? rally, uint memberId)
    {
        if (rally == null || !rally.Members.TryGetValue(memberId, out var member))
            return;

        // The rally's own window removes him itself, as it empties his slot.
        member.IsRemoved = true;
        if (!UIRally.IsShowing(rally))
            rally.Members.Remove(memberId);
        if (memberId != Game.Instance.User.Id)
            return;
        // Leaving an ally's rally frees the march slot. In the player's own rally the flag stays
        // as it was.
        rally.CountsAsMarch &= rally.IsOwn;
        DropTimer(Game.Instance.StartRallyTimers, timer => timer.ActiveRally.ID == rally.ID);
    }

    /// <summary>
    /// The caller picks the dictionary to fill. Rallies loaded here are built without an earlier
    /// record and bring up no toast, unlike those that arrive by push.
    /// </summary>
    private void LoadRallies(JsonNode? list, ReactiveDictionary<uint, Rally> rallies)
    {
        foreach (var rally in list.Elements().Select(json => new Rally(json)))
        {
            rallies[rally.ID] = rally;
            if (rally.HasPlayerAsMember)
                SetStartRallyTimer(new(rally), rally.ID);
        }
    }

    private void BindRallyPushes()
    {
        OnPush("onRefreshRally", RefreshRally);
        OnPush("onRefreshRallyMember", RefreshRallyMember);
    }
}
