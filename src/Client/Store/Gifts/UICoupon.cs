/*
 * Sends a typed code to the server and shows the verdict and the rewards. Each change of the field
 * goes through CheckInput, which sets the redeem button, and that button's state in turn guards
 * ConsumeCoupon. An accepted reply fills the grid by ListRewards, and ShowVerifyCouponStatus fades
 * it in with the status card. The card hides itself after a while, but the rewards stay until the
 * next code is typed or the window is opened again.
 */
namespace tovo.Store;

/// <summary>Redeems a code, and lists what it gave.</summary>
public sealed class UICoupon : View
{
    private const int LongestCode = 32;
    private const float FadeSeconds = 0.3f;
    private const float StatusSeconds = 3;

    private Button verifyButton = null!;
    private TextField couponInput = null!;
    private Node rewardGrid = null!;
    private Node verifyCouponCodeStatus = null!;
    private Label verifyCouponCodeStatusLabel = null!;

    public string CurrentCouponCode
    {
        get => couponInput.Text;
        set => couponInput.Text = value;
    }

    private static GameManager Manager => GameManager.Instance;
    private Node rewardDisplay => rewardGrid;

    public void ConsumeCoupon()
    {
        // Submitting from the keyboard bypasses the button, so its state is checked here to stop
        // an empty code.
        if (!verifyButton.Interactable)
            return;
        verifyButton.Interactable = false;
        AppsFlyerManager.TrackConsumeCoupon();
        Server.Ask(
            Manager,
            response => RequestManager.Instance.ConsumeCoupon(response, CurrentCouponCode),
            accepted: rewards =>
            {
                SoundManager.Instance.PlayRewardSound();
                ListRewards(rewards);
            },
            answered: isAccepted =>
            {
                // The field is emptied after a refusal too, so a mistyped code has to be entered
                // again.
                CurrentCouponCode = "";
                // While the outcome is uncertain, neither success nor error is claimed.
                if (!Server.IsUncertain)
                    ShowVerifyCouponStatus(isError: !isAccepted);
            },
            loader: true
        );
    }

    public void CheckInput()
    {
        verifyButton.Interactable = CurrentCouponCode != "";
        // An empty field returns before the rewards are hidden, so emptying it after an answer
        // leaves them in view.
        if (!verifyButton.Interactable)
            return;
        rewardDisplay.Opacity(0);
        CurrentCouponCode = CurrentCouponCode.ToUpperInvariant();
    }

    protected override Node Build() =>
        Theme.Window(
            "MoreMenuCoupons",
            Theme.Banner("store_treasury", Theme.Strong("CouponDescription"), 640),
            Ui.Row(
                Theme.Gap,
                couponInput = Theme.Field("CouponPlaceholder", limit: LongestCode).Grow(),
                verifyButton = Theme.Button("CouponRedeem", ConsumeCoupon)
            ),
            verifyCouponCodeStatus = Theme
                .Card(verifyCouponCodeStatusLabel = Theme.Strong().Centered())
                .OnTap(HideStatus),
            Ui.Scroll(Ui.Column(rewardGrid = Theme.Card()))
        );

    protected override void OnStarted()
    {
        // Added here and not in OnEnabled, which would add the handlers again at each opening.
        couponInput.Changed.Add(_ => CheckInput());
        couponInput.Submitted.Add(_ => ConsumeCoupon());
    }

    protected override void OnEnabled()
    {
        verifyCouponCodeStatus.Opacity(0);
        rewardDisplay.Opacity(0);
        // Sets the button to match whatever text the field still holds.
        CheckInput();
    }

    private void ListRewards(JsonNode rewards)
    {
        rewardGrid.DestroyChildren();
        // Ends as the last row added, the only one to lose its border: 50 gold and two items make
        // three rows, and the third goes without. It stays null if there are no rewards.
        UIGameEventPrizeListing? row = null;
        if (rewards.UInt("gold") is > 0 and var gold)
            (row = AddRewardRow()).Set(Utils.FormatGold(gold), Utils.FormatCount(1), "gold_l");
        foreach (var item in rewards.GetValue("items").Elements())
            (row = AddRewardRow()).SetItem(item);
        row?.border.SetActive(false);
    }

    private UIGameEventPrizeListing AddRewardRow() => Node.With<UIGameEventPrizeListing>().In(rewardGrid);

    private void ShowVerifyCouponStatus(bool isError)
    {
        verifyCouponCodeStatusLabel.Term = isError ? "CouponError" : "CouponRewardsReceived";
        verifyCouponCodeStatusLabel.Tint(isError ? Palette.Danger : Palette.Good);
        verifyCouponCodeStatus.Fade(1, FadeSeconds);
        // Starts from 0 each time, so rewards fade in on success and stay hidden on an error.
        rewardDisplay.Opacity(0).Fade(isError ? 0 : 1, FadeSeconds);
        // A hide still pending from an earlier code would cut this message short. The new one
        // comes after 3.3 seconds: 0.3 to fade in and 3 to read.
        CancelInvoke(HideStatus);
        Invoke(HideStatus, FadeSeconds + StatusSeconds);
    }

    private void HideStatus() => verifyCouponCodeStatus.Fade(0, FadeSeconds);
}
