/*
 * Runs the referral page: it shows and shares the player's own code, submits a friend's code and
 * lists what the first level pays. OnEnabled refills everything from Game and undoes what an
 * earlier visit left, such as a locked field or a running fade. SetReferrer sends the typed code,
 * and its answer ends in ShowFriendReferralStatus, which briefly replaces the info line.
 * CheckInput follows each change of the field and keeps the verify button in step.
 */
namespace tovo.Accounts;

/// <summary>The player's own referral code, the place to enter a friend's, and what both earn.</summary>
public sealed partial class UIReferAFriend : View
{
    /// <summary>
    /// Used both as the key into the reward table and as the level named in the title, so the two
    /// cannot drift apart.
    /// </summary>
    private const uint ShownLevel = 1;
    private const float StatusFade = 0.3f;
    private const float CopyFade = 0.5f;

    private string m_shareMessage = "";
    /// <summary>
    /// Kept so that a new status or a new visit can stop the old sequence before it changes the
    /// opacities again.
    /// </summary>
    private Tween? _statusAnimation;

    /// <summary>What the first level pays, such as "200 Gold"; empty without one.</summary>
    public static string goldRewardValue =>
        Game.Instance.ReferralRewards.TryGetValue(ShownLevel, out var reward) ? GoldText(reward) : "";

    public static string GoldText(JsonNode reward) => Utils.FormatGold(reward.UInt("gold"));

    public void SetReferrer()
    {
        // Copied now, because the field may hold something else by the time the answer comes.
        var code = friendReferralCode.Text;
        // On the game manager: if the link breaks, the next log-in settles it even if the page has closed.
        Server.Ask(
            GameManager.Instance,
            response => RequestManager.Instance.SetReferrer(response, code),
            accepted: _ =>
            {
                SoundManager.Instance.PlayRewardSound();
                ShowFriendReferralStatus(isError: false, null);
            },
            refused: refusal =>
            {
                // A lost link is no verdict on the code, so no error is shown; the order gets a
                // way to put the typed code back. A refusal without an order falls through to the
                // error message.
                if (refusal is { IsLost: true, Order: { } order })
                    order.GiveBack = () => friendReferralCode.Text = code;
                else
                    ShowFriendReferralStatus(isError: true, refusal.Message);
            },
            once: this
        );
    }

    public void CopyCodeToClipboard()
    {
        Clipboard.Text = Game.Instance.ReferralCode;
        // A second tap during the fade would otherwise leave two tweens working on the same
        // opacity.
        copyConfirmation.KillTweens();
        copyConfirmation
            .Fade(1, CopyFade)
            .SetEase(Ease.InQuad)
            .OnComplete(() => copyConfirmation.Fade(0, CopyFade).SetEase(Ease.OutQuad));
    }

    protected override void OnCreated()
    {
        friendReferralCode.Changed.Add(_ => CheckInput());
        // A newly loaded user must not find a code typed before; the listener lives as long as the
        // view, so this also works while the page is closed.
        WhileAlive(GameManager.InitUser.Subscribe(_ => friendReferralCode.Text = ""));
    }

    protected override void OnEnabled()
    {
        var game = Game.Instance;
        rewardTitle.Text = Localization.Get("CastleRewardsTitle", ("LEVEL", ShownLevel));
        m_shareMessage = Localization.Get(
            "InviteMessage",
            ("REFERRAL_CODE", game.ReferralCode),
            ("GOLD_AMOUNT", Utils.FormatGold(game.GoldRewardInvite))
        );
        ShowReferrer(game.ReferrerDetails);
        referralCode.Text = game.ReferralCode;
        // The sequence has to be stopped before the opacities are reset, or it would go on
        // overwriting them.
        _statusAnimation?.Kill();
        friendReferralCodeStatus.Opacity(0);
        friendReferralInfo.Opacity(1);
        copyConfirmation.Opacity(0);
        friendReferralCode.Interactable = true;
        CheckInput();
        ShowFriendReferralInfo(game.GetReferalGoldForLevel(ShownLevel));
        ShowCastleLevelRewards(ShownLevel);
    }

    /// <summary>
    /// Matches the server's exact English texts, so a changed wording there ends up as the general
    /// "ReferralIDError".
    /// </summary>
    private static string GetLocalizationForErrorMessage(JsonNode? message) =>
        Localization.Get(
            message.Text("errorMessage") switch
            {
                "max number of referrals reached" => "MaxReferralsReachedError",
                "User cannot refer himself" => "HimselfReferralError",
                _ => "ReferralIDError",
            }
        );

    /// <summary>
    /// Exactly one of the two blocks is shown: the listing when a referrer exists, the code form
    /// when it is null.
    /// </summary>
    private void ShowReferrer(JsonNode? referrer)
    {
        if (referrer != null)
            referrerState.Set(
                referrer.Text("name"),
                referrer.Text("allianceAcronym"),
                referrer.Int("id"),
                referrer.GetValue("castle").Int("level")
            );
        withReferrerState.SetActive(referrer != null);
        noReferrerState.SetActive(referrer == null);
    }

    private void ShareMessage() => PhoneServices.Current.Share.Share(m_shareMessage, "text/html");

    private void CheckInput()
    {
        verifyCode.Interactable = friendReferralCode.Text != "";
        // Typing "abc1" leaves "ABC1" in the field. The correction is set silently so that it does
        // not start this handler again.
        if (friendReferralCode.Text.ToUpperInvariant() is var upper && upper != friendReferralCode.Text)
            friendReferralCode.SetSilently(upper);
    }

    private void ShowFriendReferralInfo(uint goldAmount) =>
        friendReferralInfo.Text = Localization.Get("FriendIDSubtitle", ("GOLD_AMOUNT", Utils.FormatGold(goldAmount)));

    private void ShowCastleLevelRewards(uint level)
    {
        rewardGrid.DestroyChildren();
        if (!Game.Instance.ReferralRewards.TryGetValue(level, out var reward))
            return;
        // The gold row always comes first, and "last" moves on with each item. Gold and two items
        // make three rows, of which the third loses its border; without items the gold row does.
        var last = AddRewardRow().Do(row => row.Set(GoldText(reward), Utils.FormatCount(1), "gold_l"));
        foreach (var item in reward.GetValue("items").Children())
            (last = AddRewardRow()).SetItem(item);
        last.border.SetActive(false);
    }

    private UIGameEventPrizeListing AddRewardRow() => Node.With<UIGameEventPrizeListing>().In(rewardGrid);

    private void ShowFriendReferralStatus(bool isError, JsonNode? errorMessage)
    {
        friendReferralCodeStatusLabel.Text = isError
            ? GetLocalizationForErrorMessage(errorMessage)
            : Localization.Get("ReferralIDVerified");
        friendReferralCodeStatusLabel.Color = isError ? errorColor : successColor;
        // After a success both the field and the button are locked until OnEnabled opens them
        // again.
        if (!isError)
            verifyCode.Interactable = friendReferralCode.Interactable = false;
        // It takes the place of the line above the field for a moment.
        _statusAnimation?.Kill();
        // The info line vanishes at once, while the status fades in, stays and fades out before
        // the line returns: 0.3 + 3 + 0.3 + 0.3 = 3.9 in all.
        friendReferralInfo.Opacity(0);
        _statusAnimation = Tween
            .Sequence()
            .Append(friendReferralCodeStatus.Fade(1, StatusFade).SetEase(Ease.InQuad))
            .AppendInterval(3)
            .Append(friendReferralCodeStatus.Fade(0, StatusFade).SetEase(Ease.OutQuad))
            .Append(friendReferralInfo.Node.Fade(1, StatusFade));
    }
}
