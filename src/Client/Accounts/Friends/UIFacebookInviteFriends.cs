/*
 * Fills a list with invitable Facebook friends and sends requests to those ticked. Enabling the
 * window logs in and, when a reload is due, queries the friends; APICallback adds their rows in
 * steps, and the rows report their ticks through Select into selectedFriends. SendInvites works
 * through the ticked tokens in batches, and an accepted batch marks the list for reload and closes
 * the window. shouldReloadFBFriends governs the cycle: Clear sets it, and the reply that fills the
 * list resets it.
 */
namespace tovo.Accounts;

/// <summary>Lists the friends who can be invited to the game, and sends the invitations.</summary>
public sealed partial class UIFacebookInviteFriends : View
{
    private const int batchSize = 50;
    private const int loadedFriends = 30;

    private readonly GraphQuery _query = new();
    /// <summary>
    /// Holds invite tokens, which the rows' ticks add and remove through Select.
    /// </summary>
    private readonly List<string> selectedFriends = [];
    private readonly List<UIFacebookFriendSelector> friendListUI = [];
    private bool shouldReloadFBFriends = true;
    /// <summary>
    /// Not null while rows are still being added, which tells OnDisabled that the list is
    /// incomplete.
    /// </summary>
    private Routine? _adding;

    /// <summary>The Korean store allows no friend to be chosen in advance.</summary>
    private static bool StartsSelected => IAPSettings.Instance.DeployStore != IAPStoreManager.Stores.GoogleKoreea;

    private static GameManager Manager => GameManager.Instance;

    private static string queryPlayingFriends
    {
        // Leaves out friends already invited. Tokens a and b give &excluded_ids=['a','b'], and
        // with none the parameter is dropped.
        get
        {
            var invited = Game.Instance.FacebookInvitedTokens.Select(token => $"'{Utils.EscapeURL(token)}'").ToList();
            return "me/invitable_friends?fields=name,picture.width(160).height(160),id&limit=150"
                + (invited.Count > 0 ? $"&excluded_ids=[{string.Join(',', invited)}]" : "");
        }
    }

    public void ToggleSelectedFriends()
    {
        // Brings back rows hidden by a search, so that no friend is ticked unseen.
        if (selectAllToggle.IsOn)
            searchFriendInput.Text = "";
        foreach (var row in friendListUI)
            row.IsSelected = selectAllToggle.IsOn;
        UpdateFriendInviteStatus();
    }

    public void UpdateFriendInviteStatus()
    {
        var (selected, all) = (Utils.FormatNumber(selectedFriends.Count), Utils.FormatNumber(friendListUI.Count));
        friendsInvited.Text = Localization.Get("FriendsToInvite", ("SELECTED", selected), ("ALL", all));
        inviteButton.Interactable = selectedFriends.Count > 0;
    }

    /// <summary>
    /// The queue copies the selection at once, so CallInvitesCallback can remove sent tokens
    /// meanwhile. With 120 ticked the batches hold 50, 50 and 20.
    /// </summary>
    public void SendInvites() => CallInvites(new Queue<string[]>(selectedFriends.Chunk(batchSize)));

    public void SearchFriend()
    {
        var wanted = searchFriendInput.Text.ToUpperInvariant();
        foreach (var row in friendListUI)
            row.SetActive(row.currentUser.UserName.ToUpperInvariant().Contains(wanted));
        // The notice waits until loading is over and the account is linked; before that an empty
        // list says nothing about the search.
        noResultsHolder.SetActive(!preloader.Active && !_notLinked.Active && !friendListUI.Any(row => row.Node.Active));
        scrollView.ScrollToStart();
    }

    protected override void OnCreated()
    {
        searchFriendInput.Changed.Add(_ => SearchFriend());
        searchFriendInput.Submitted.Add(_ => SearchFriend());
        // Silent, as there are no rows yet to tick.
        selectAllToggle.SetSilently(StartsSelected);
        // Another account has invited other friends.
        WhileAlive(GameManager.InitUser.Subscribe(_ => Clear()));
    }

    protected override void OnEnabled()
    {
        var (isLinked, gold) = (AccountManager.IsFbAuthentificated, Game.Instance.GoldRewardInvite);
        description.Text = Localization.Get("GoldMineInviteFriend", ("GOLD_AMOUNT", Utils.FormatNumber(gold)));
        if (!isLinked)
            Clear();
        _notLinked.SetActive(!isLinked);
        _filter.SetActive(isLinked);
        _footer.SetActive(isLinked);
        preloader.SetActive(isLinked && shouldReloadFBFriends);
        UpdateFriendInviteStatus();
        if (isLinked)
            Manager.CallFBLogin(OnFacebookLogIn);
        else
            OfferLink();
    }

    protected override void OnDisabled()
    {
        if (GameManager.isShuttingDown)
            return;
        // A list that is due for reload or only partly added is dropped, so the next opening
        // fetches it whole.
        if (shouldReloadFBFriends || _adding != null)
            Clear();
        ResetState();
    }

    private static void OfferLink() => UIModal.Instance.Show(Manager.uiModals.facebookModal);

    private void OnFacebookLogIn(bool succeeded)
    {
        if (!succeeded)
            return;
        Manager.GetFBUserName();
        if (shouldReloadFBFriends)
            GetFBPlayingFriends();
        scrollView.ScrollToStart();
    }

    private void GetFBPlayingFriends() => _query.Get(queryPlayingFriends, APICallback);

    private void APICallback(JsonNode reply)
    {
        // A reply can arrive after the window has closed, or as the second one when a reopening
        // sent another query. Both are dropped, so the rows are not added twice.
        if (!IsActiveAndEnabled || !shouldReloadFBFriends)
            return;
        shouldReloadFBFriends = false;
        preloader.SetActive(false);
        _adding = StartRoutine(AddFriends([.. reply.GetValue("data").Children().Select(friend => new FBUser(friend))]));
        // With 30 friends or fewer there is no wait, so the routine can end before it is stored
        // here, and its own reset of the field is overwritten.
        if (_adding.IsDone)
            _adding = null;
        SearchFriend();
    }

    private IEnumerator AddFriends(List<FBUser> friends)
    {
        foreach (var (index, step) in friends.Chunk(loadedFriends).Index())
        {
            if (index > 0)
                yield return Wait.Seconds(0.5);
            Array.ForEach(step, AddFriend);
        }
        _adding = null;
    }

    private void AddFriend(FBUser friend)
    {
        var row = new Node(friend.UserName).Add(new UIFacebookFriendSelector(friend, Select));
        friendListUI.Add(row.Size(480, 156).In(scrollView.Content));
        // Ticking the row runs Select, which collects the token. A row left unticked raises no
        // change, so the status is updated below for the new total.
        row.IsSelected = StartsSelected;
        UpdateFriendInviteStatus();
    }

    private void Select(FBUser friend, bool isSelected)
    {
        if (isSelected)
            selectedFriends.AddUnique(friend.UserId);
        else
            selectedFriends.Remove(friend.UserId);
        UpdateFriendInviteStatus();
    }

    private void Clear()
    {
        (shouldReloadFBFriends, _adding) = (true, null);
        scrollView.Content.DestroyChildren();
        friendListUI.Clear();
        selectedFriends.Clear();
    }

    private void ResetState()
    {
        searchFriendInput.Text = "";
        // Not silent, unlike in OnCreated: a change runs ToggleSelectedFriends, which also resets
        // the rows that stay.
        selectAllToggle.IsOn = StartsSelected;
        noResultsHolder.SetActive(false);
    }

    /// <summary>One dialog for each batch, whatever became of the one before.</summary>
    private void CallInvites(Queue<string[]> batches)
    {
        if (!batches.TryDequeue(out var batch))
            return;
        PhoneServices.Current.Social.AppRequest(
            Localization.Get("FacebookInviteText"),
            batch,
            data: "",
            Localization.Get("FacebookInviteTitle"),
            result =>
            {
                CallInvitesCallback(result, batch);
                CallInvites(batches);
            }
        );
    }

    private void CallInvitesCallback(SocialResult result, string[] inviteTokens)
    {
        // A failed, unreadable or cancelled request leaves its tokens selected.
        if (result.Failed || JsonReading.ParseObject(result.Raw) is not { } reply || reply.ContainsKey("cancelled"))
            return;
        selectedFriends.RemoveAll(inviteTokens.Contains);
        Game.Instance.FacebookInvitedTokens.AddRange(inviteTokens);
        // The "to" array is cloned because a JsonNode can have one parent only, and it still
        // belongs to the reply.
        Manager.SaveReferrer(
            new JsonObject
            {
                ["request"] = reply.Text("request"),
                ["to"] = (reply["to"] as JsonArray)?.DeepClone(),
                ["inviteTokens"] = new JsonArray([.. inviteTokens.Select(token => (JsonNode)token)]),
            }
        );
        shouldReloadFBFriends = true;
        // Hosted by the manager, since the routine hides this window and must go on afterwards to
        // show the message.
        Manager.StartRoutine(InvitesSentNotification());
    }

    private IEnumerator InvitesSentNotification()
    {
        UIWindow.CheckAndHideWindow(Node);
        yield return Wait.EndOfFrame;
        UINotification.Instance.ShowTerms("InviteFriendSentTitle", "InviteFriendSentMessage", "gold_l");
    }
}
