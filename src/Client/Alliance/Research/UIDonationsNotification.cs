/*
 * Shows the number of donation chances on a badge and fades it out when there are none. Set is the
 * entry point and runs on every enable: it goes back to a hidden, unsubscribed state, then draws
 * and subscribes only if CanShow is true and the component is active. CanShow merely stores its
 * value, so changing it on an enabled badge takes effect at the next Set.
 */
namespace tovo.Alliances;

/// <summary>A badge with the player's chances to donate.</summary>
public sealed class UIDonationsNotification : Component
{
    private Label label = null!;
    private UIAllianceResearchDetailsView? _followed;

    /// <summary>Only then does it draw itself from the donation state, and follow that.</summary>
    public bool CanShow { get; set; }

    public static UIDonationsNotification Create() =>
        Theme.Badge(1).Node.Named("Chances").Opacity(0).Add<UIDonationsNotification>();

    public void Set()
    {
        Conceal();
        Unfollow();
        if (!CanShow || !IsActiveAndEnabled)
            return;
        updateLabel();
        _followed = GameManager.Instance.uiScripts.uiAllianceResearch.researchDetailsView;
        _followed.UpdateAllianceResearchDonations += updateLabel;
    }

    public void updateLabel()
    {
        if (Game.Instance.DonationChances is >= 1 and var chances)
            ForceUpdateLabel($"{chances}");
        else
            Conceal();
    }

    public void ForceUpdateLabel(string text)
    {
        label.Text = text;
        this.Opacity(1);
    }

    public void Conceal() => this.Opacity(0);

    protected override void OnAttached() => label = Node.Require<CounterBadge>().Label;

    protected override void OnEnabled() => Set();

    protected override void OnDisabled() => Unfollow();

    private void Unfollow()
    {
        // The handler must come off the very view it was added to, which is why that view is kept
        // in _followed.
        _followed?.UpdateAllianceResearchDonations -= updateLabel;
        _followed = null;
    }
}
