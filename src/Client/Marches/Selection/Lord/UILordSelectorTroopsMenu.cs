/*
 * Keeps the choice whether the lord marches and shows it as one of four looks. Clicks and presets
 * both end in OnLordPreset, which settles the choice, updates the look and then raises
 * OnSelectorChanged, on which the troop selection refits its rows to the new march size. ShowLord
 * follows the hero's status and withdraws him when he can no longer go.
 */
namespace tovo.Marches;

/// <summary>The bar of a troop selection that decides whether the lord goes along.</summary>
public sealed class UILordSelectorTroopsMenu : View
{
    private Image lordAvatar = null!;
    private Node noHiredLord = null!;
    private Node hiredLord = null!;
    private Node notAvailableLord = null!;
    private Node wonderNotKing = null!;
    private Label lordName = null!;
    private Label lordLevel = null!;
    /// <summary>
    /// Lasts until the bar is disabled, so it has to be set again for each showing that needs it.
    /// </summary>
    private bool wonderNoKingState;

    /// <summary>Raised by every click and preset, also when the choice stays as it was.</summary>
    public event Action? OnSelectorChanged;

    /// <summary>
    /// Stays true only while CanGo holds: OnLordPreset refuses him otherwise, and ShowLord takes
    /// him back out.
    /// </summary>
    public bool TakeLordInBattle { get; private set; }

    /// <summary>He is away on another march.</summary>
    public bool IsLordInBattle { get; private set; }

    public bool CanGo => !IsLordInBattle && !wonderNoKingState;

    /// <summary>
    /// While he is away the choice is false, the click asks for true, and CanGo turns that back to
    /// false.
    /// </summary>
    public void OnLordSelectorClick() => OnLordPreset(!TakeLordInBattle);

    public void OnLordPreset(bool heroActive)
    {
        // The choice and the look are settled before the event, as its listeners read
        // TakeLordInBattle.
        TakeLordInBattle = heroActive && CanGo;
        CheckLordStatus();
        OnSelectorChanged?.Invoke();
    }

    /// <summary>Takes the lord along, or not, as the preset was saved.</summary>
    public void ShouldShowLordActive(int slotIndex)
    {
        // A slot with nothing saved, such as 0 outside the editor, leaves the choice alone and
        // raises no event. A saved lord is still refused while he cannot go.
        if (Game.Instance.MarchPresets.TryGetValue(slotIndex, out var saved))
            OnLordPreset(saved.GetValue("preset").Int("hero") == 1);
    }

    public void SetupWonderReinforceNoKingState()
    {
        wonderNoKingState = true;
        ShowLord();
    }

    protected override void OnEnabled()
    {
        // Every showing starts without the lord; set directly, this raises no event.
        TakeLordInBattle = false;
        KeepUpToDate(ShowLord);
    }

    protected override void OnDisabled() => wonderNoKingState = false;

    protected override Node Build()
    {
        Node.OnClick(OnLordSelectorClick);
        return Ui.Row(
                Theme.Gap,
                Theme.Portrait(out lordAvatar, size: 112),
                Ui.Column(0, lordName = Theme.Strong().Plain().OneLine(), lordLevel = Theme.Caption()).Grow(),
                noHiredLord = Look("LordLeadsMarch", Theme.Icon("toggle_box", 72)).Named("Lord Stays Home"),
                hiredLord = Look(
                    "LordLeadsMarch",
                    Theme.Icon("toggle_box", 72).With(Theme.Icon("mark_check", 76).Anchor(Align.Center, 6, 6))
                ),
                notAvailableLord = Look("LordIsMarching", Theme.Icon("attack_icon", 72).Greyed()),
                wonderNotKing = Look("LordIsNotKing", Theme.Icon("icon_crown", 72).Greyed())
            )
            .Pad(24, 14, 30, 20)
            .Background("frame_slate")
            .OnDark();
    }

    // He may come home while the player chooses.
    private void ShowLord()
    {
        var lord = Game.Instance.HeroHandler.HeroOf(GameManager.gameType);
        lordAvatar.Sprite = GameManager.Instance.uiComponents.userAvatar.Sprite;
        lordName.Text = LordWidgets.LordsName;
        lordLevel.Text = Localization.Fact("Level", lord.Level);
        // Must be read before CanGo is asked below, which depends on it.
        IsLordInBattle = lord.Status == Hero.HeroStatus.InMarch;
        // Goes through OnLordPreset so that the window hears of it and shrinks the march; a
        // refresh that leaves the choice alone raises nothing.
        if (TakeLordInBattle && !CanGo)
            OnLordPreset(heroActive: false);
        else
            CheckLordStatus();
    }

    private static Node Look(string term, Node picture) =>
        Ui.Row(Theme.SmallGap, Theme.Strong(term).FontSize(28).TextAlign(Align.Right).MaxWidth(320), picture);

    private void CheckLordStatus()
    {
        // Exactly one look shows. Being away outranks the missing king: with both true, only
        // notAvailableLord is active.
        notAvailableLord.SetActive(IsLordInBattle);
        wonderNotKing.SetActive(!IsLordInBattle && wonderNoKingState);
        hiredLord.SetActive(CanGo && TakeLordInBattle);
        noHiredLord.SetActive(CanGo && !TakeLordInBattle);
    }
}
