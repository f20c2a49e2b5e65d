/*
 * Rotates the promotions on the HUD button. An update of the store packs leads through
 * CheckForPromo to Check, which starts AnimatePromos; that gives the packs their turns in Present
 * until all have been dropped, and then checks again. The cycle holds product ids and looks the
 * pack up on each tick, because the pack objects can be replaced while it runs. promoPack is the
 * one on show, and a click opens the store on it.
 */
namespace tovo.Store;

/// <summary>The HUD's promotion button: each pack that has an icon takes its turn for a minute, with its countdown.</summary>
public sealed partial class UIEventPackButton : View
{
    private const int SecondsEach = 60;
    private const int FramedIcons = 6;

    private Node _button = null!;
    private Node _composedIconContainer = null!;
    private Node _completeIconContainer = null!;
    private Image _icon = null!;
    private Image _completeIcon = null!;
    private Label _timer = null!;
    private Routine? _cycling;

    public IAPStoreProduct? promoPack { get; private set; }

    private static List<IAPStoreProduct> Packs => Game.Instance.InAppPurchaseStoreItems;

    public void CheckForPromo() => Invoke(Check, 1);

    public void OpenStoreWindow()
    {
        if (promoPack != null)
            UIStorePacks.OpenOn(promoPack);
    }

    protected override void OnEnabled() => WhileEnabled(GameManager.UpdateStorePacks.Subscribe(CheckForPromo));

    /// <summary>
    /// A bundle with a fake duration counts down on a loop timer under its own name; other packs
    /// count to their expiry.
    /// </summary>
    private static DateTime EndOf(IAPStoreProduct pack) =>
        pack is IAPStoreProductAssetBundle { FakeTimerDuration: not 0 } looping
            ? new LoopTimer(looping.BundleName, looping.FakeTimerDuration).Run()
            : pack.ExpireTime;

    private void Check()
    {
        var promos = Packs.FindAll(pack => pack is { IconTypeIndex: >= 1, IsAvailable: true });
        _button.SetActive(promos.Count > 0);
        // A cycle still running is left alone, so packs that arrive meanwhile wait until its list
        // has run out.
        if (promos.Count == 0)
            StopRoutine(_cycling);
        else if (_cycling is null or { IsDone: true })
            _cycling = StartRoutine(AnimatePromos(promos.ConvertAll(pack => pack.ProductId)));
    }

    private IEnumerator AnimatePromos(List<string?> promos)
    {
        while (promos.Count > 0)
        {
            // Loops over a copy, because drop removes from the list itself.
            foreach (var productId in promos.ToList())
                yield return Present(productId, drop: () => promos.Remove(productId));
        }
        CheckForPromo();
    }

    private IEnumerator Present(string? productId, Action drop)
    {
        DateTime end = default;
        for (var tick = 0; tick < SecondsEach; tick++)
        {
            // The packs may have been rebuilt meanwhile, with this one bought or its offer renewed.
            if (Packs.Find(pack => pack.ProductId == productId) is not { } offer)
            {
                drop();
                yield break;
            }
            // The end is worked out once per turn, and again if the pack found is no longer the
            // one on show.
            if (tick == 0 || offer != promoPack)
                (promoPack, end) = (offer, EndOf(offer));
            ShowIcon(offer.IconTypeIndex);
            var left = (float)(end - Game.Instance.CurrentUtcTime).TotalSeconds;
            _timer.Text = left < 0 ? "00:00:00" : Utils.FormatTime(left);
            yield return Yielders.Get(1);
            // An expired offer shows zeros for one second before it is dropped.
            if (left >= 0)
                continue;
            drop();
            yield break;
        }
    }

    private void ShowIcon(int type)
    {
        // Type 6 is framed with the sixth name, type 7 is unframed with the seventh, and type 9
        // lies past the list and gets the gift icon.
        var isFramed = type <= FramedIcons;
        (isFramed ? _icon : _completeIcon).SpriteName = IconName.ElementAtOrDefault(type - 1) ?? "icon_gift";
        _composedIconContainer.SetActive(isFramed);
        _completeIconContainer.SetActive(!isFramed);
    }
}
