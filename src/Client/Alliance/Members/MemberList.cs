namespace tovo.Alliances;

/// <summary>A list of the alliance's members: it asks for them when it is shown, and is rebuilt from each answer.</summary>
public abstract class MemberList : View
{
    private const float RemovedAlpha = 0.3f;

    /// <summary>Of the others' power and ranks no news comes.</summary>
    internal const float AskAgainAfter = 60;

    private readonly Dictionary<int, UIMemberStatsItem> memberListDictionary = [];
    private bool updateDisplayInProgress;

    protected ScrollView scrollView { get; } = Theme.List();

    /// <summary>Whether the order of the rows is what the list is about, so that they may move while it shows.</summary>
    protected virtual bool IsRanking => false;

    /// <summary>Of two lists in one frame, the first is shown.</summary>
    public void UpdateDisplay(List<AllianceMember> list)
    {
        if (!updateDisplayInProgress)
            StartRoutine(IUpdateDisplay(list));
    }

    public void RemoveUserFromView(int userId)
    {
        if (memberListDictionary.TryGetValue(userId, out var row))
            SetGone(row, true);
    }

    /// <param name="members">The strongest first.</param>
    protected abstract void AddRows(IEnumerable<AllianceMember> members);

    protected static IEnumerable<AllianceMember> ByRank(IEnumerable<AllianceMember> members) =>
        members.OrderByDescending(member => member.Rank);

    protected UIMemberStatsItem AddRow(UIMemberStatsItem.Template template, AllianceMember? member = null)
    {
        var row = UIMemberStatsItem
            .Create(template)
            .Named($"{scrollView.Content.ChildCount + 1}. {template}")
            .In(scrollView.Content);
        if (member != null)
            memberListDictionary.TryAdd(member.UserId, row);
        return row;
    }

    /// <summary>Walks the members from the highest rank down, each with his place in that order.</summary>
    protected static void GroupByRank(
        IEnumerable<AllianceMember> members,
        Action<uint> addHeader,
        Action<AllianceMember, int> addMember
    )
    {
        var position = 0;
        foreach (var rank in ByRank(members).GroupBy(member => member.Rank))
        {
            addHeader(rank.Key);
            foreach (var member in rank)
                addMember(member, ++position);
        }
    }

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateAllianceMembers.Subscribe(UpdateDisplay));
        WhileEnabled(GameManager.AllianceChanged.Subscribe(AskAgain));
        Repeat(AskAgain, AskAgainAfter, AskAgainAfter);
        GameManager.Instance.GetAllianceMembers();
        KeepUpToDate(ShowOwnPower);
    }

    protected override void OnDisabled()
    {
        CancelInvoke(AskAgain);
        updateDisplayInProgress = false;
        if (!GameManager.isShuttingDown)
            Clean();
    }

    private static void AskAgain() => GameManager.Instance.GetAllianceMembers(loader: false);

    private static void SetGone(UIMemberStatsItem row, bool isGone)
    {
        row.Opacity(isGone ? RemovedAlpha : 1);
        row.button?.Interactable = !isGone;
    }

    // The others' is as of the last answer.
    private void ShowOwnPower()
    {
        var own = Game.Instance.User;
        memberListDictionary.GetValueOrDefault(own.Id)?.ShowValue((long)own.Power);
    }

    private bool IsListed(AllianceMember member) =>
        memberListDictionary.GetValueOrDefault(member.UserId)?.allianceMember?.Rank == member.Rank;

    private IEnumerator IUpdateDisplay(List<AllianceMember> list)
    {
        updateDisplayInProgress = true;
        yield return Wait.EndOfFrame;
        updateDisplayInProgress = false;
        var isFirst = memberListDictionary.Count == 0;
        // Whoever has left only fades, so that no other row moves under the pointer.
        if (!isFirst && !IsRanking && list.TrueForAll(IsListed))
        {
            var (present, place) = (list.ToDictionary(member => member.UserId), 0);
            foreach (var (userId, row) in memberListDictionary)
            {
                SetGone(row, !present.ContainsKey(userId));
                if (present.GetValueOrDefault(userId) is not { } member)
                    continue;
                row.ShowValue(member.Value);
                row.ShowPlace(++place);
            }
            FadeEmptyRanks(present);
            yield break;
        }
        Clean();
        AddRows(list.OrderByDescending(member => member.Value));
        if (isFirst)
            scrollView.ScrollToStart();
    }

    // A heading has no member of its own.
    private void FadeEmptyRanks(Dictionary<int, AllianceMember> present)
    {
        var isEmpty = true;
        foreach (var row in scrollView.Content.Children.Select(child => child.Require<UIMemberStatsItem>()).Reverse())
        {
            if (row.allianceMember is { } member)
            {
                isEmpty &= !present.ContainsKey(member.UserId);
                continue;
            }
            SetGone(row, isEmpty);
            isEmpty = true;
        }
    }

    private void Clean()
    {
        memberListDictionary.Clear();
        scrollView.Content.DestroyChildren();
    }
}
