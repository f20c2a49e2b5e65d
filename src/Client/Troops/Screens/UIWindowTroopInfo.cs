/*
 * Shows one troop's details on a screen of its own and remembers where the player came from. Open
 * stores the troop and the origin, then swaps screens; OnShow registers a refresh that passes the
 * troop to SetData. Leaving by the button or the back key goes through OnBackButton, which reopens
 * the training or hospital screen or simply closes.
 */
namespace tovo.UI;

/// <summary>One troop's figures and bonuses. It takes the place of the screen that opened it, and leads back there.</summary>
[NamedScreen("Troop Info - Window Variant")]
public sealed partial class UIWindowTroopInfo : SimpleTweenScreen
{
    public enum GoBackToWindowDef
    {
        None = 0,
        Train = 1,
        Hospital = 2,
    }

    private Label _troopName = null!;
    private Label _troopType = null!;
    private Label _troopTier = null!;
    private Label _troopCount = null!;
    private Label _troopLoad = null!;
    private Label _troopPower = null!;
    private Label _troopStrongAgainst = null!;
    private Label _troopWeakAgainst = null!;
    private Image _troopImage = null!;
    private TroopRatings _stars = null!;
    private ScrollView _bonusesScroll = null!;

    public Troop? SelectedTroop { get; set; }
    public GoBackToWindowDef GoBackToWindow { get; set; }

    public static void Open(Troop? troop, GoBackToWindowDef from)
    {
        // Both properties are set before the swap, because OnShow's refresh reads the troop.
        var screen = UIManager.Instance.UIWindowTroopInfo;
        (screen.SelectedTroop, screen.GoBackToWindow) = (troop, from);
        screen.screenManager.HideAndShow(screen);
    }

    public override void OnBackKey() => OnBackButton();

    protected override void OnShow()
    {
        _bonusesScroll.ScrollToStart();
        KeepUpToDate(() =>
        {
            // A null troop, which Open accepts, leaves the labels as they were.
            if (SelectedTroop != null)
                SetData(SelectedTroop);
        });
    }

    /// <summary>
    /// Forgets the origin, so a later showing that does not set one closes instead of jumping to an
    /// old screen.
    /// </summary>
    protected override void OnHide() => GoBackToWindow = GoBackToWindowDef.None;

    private void SetData(Troop troop)
    {
        _troopName.Text = troop.Name;
        _troopType.Text = troop.TypeName;
        _troopTier.Text = troop.TierSymbol;
        _troopImage.SpriteName = troop.SpriteName;
        _troopCount.Text = Utils.FormatNumber(troop.CalculateTotalTroops());
        _troopLoad.Text = Utils.FormatNumber(troop.Load);
        _troopPower.Text = Utils.FormatNumber(troop.Power);
        _troopStrongAgainst.Text = troop.StrongAgainst();
        _troopWeakAgainst.Text = troop.WeakAgainst();
        _stars.Show(troop);

        // The refresh may run again while the screen is open, so the former rows are removed
        // before new ones are added.
        _bonusesScroll.Content.DestroyChildren();
        // Lists without bonuses are dropped along with their heading, so no section stands empty.
        foreach (var (heading, bonuses) in troop.BonusLists().Where(list => list.Bonuses.Count > 0))
            _bonusesScroll.Content.With(Theme.Section(heading)).With(UITroopBonusItem.Rows(bonuses));
        // Counts the headings and rows just added; with none, the whole scroll area is hidden.
        _bonusesScroll.SetActive(_bonusesScroll.Content.Children.Count > 0);
    }

    private void OnBackButton()
    {
        // The origin is read before the swap begins, since OnHide resets it.
        if (GoBackToWindow == GoBackToWindowDef.Train)
            screenManager.HideAndShow<UIWindowTraining>();
        else if (GoBackToWindow == GoBackToWindowDef.Hospital)
            screenManager.HideAndShow<UIWindowHospital>();
        else
            Close();
    }
}
