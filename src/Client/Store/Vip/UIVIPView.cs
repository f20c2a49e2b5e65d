/*
 * Shows a strip with one bullet per VIP level and, below it, the benefits of the level in the
 * middle. The strip is rebuilt whenever the view is enabled. A tap, the scroll view's Centered
 * event and the first centring all lead to OnLevelIndicatorCentered, which restarts the single
 * delayed routine that swaps the list. ShowStates redraws points, login streak and bullet states,
 * and relists the benefits when the VIP state is no longer the one they were listed for.
 */
using static tovo.Store.UIVIPLevelBullet;

namespace tovo.Store;

/// <summary>The player's VIP standing, and the benefits of whichever level is in the middle of the strip.</summary>
public sealed partial class UIVIPView : View
{
    private const int MostLoginPoints = 200;

    private readonly Dictionary<byte, UIVIPLevelBullet> levelButtonsDict = [];
    private UIVIPLevelBullet? centeredLevel;
    private Routine? _benefitUpdate;
    /// <summary>
    /// The state behind the rows now shown, null until the first listing. VIPState defines no
    /// equality, so the comparison in ShowStates is by reference and a new object counts as a
    /// change even with equal values.
    /// </summary>
    private VIPState? _listedFor;

    private static VIPState State => Game.Instance.VipState.Value ?? new();

    public void OpenGetPointsWindow() => GameManager.Instance.uiScripts.uiShowItems.ShowVipItems("vipPoints");

    public void OpenGetTimeWindow() => GameManager.Instance.uiScripts.uiShowItems.ShowVipItems("vipTime");

    protected override void OnEnabled()
    {
        LoadLevelsList();
        KeepUpToDate(ShowStates);
        WhileEnabled(
            () => levelsScrollView.Centered += OnLevelIndicatorCentered,
            () => levelsScrollView.Centered -= OnLevelIndicatorCentered
        );
        // The time left changes without any new state arriving, so it is rewritten on a repeat
        // that OnDisabled has to cancel.
        Repeat(UpdateStatus, 0.001, 1);
    }

    protected override void OnDisabled() => CancelInvoke(UpdateStatus);

    /// <summary>
    /// With an own level of 3, level 4 is Locked, level 2 is Available, and level 3 is Active while
    /// VIP runs and Current otherwise.
    /// </summary>
    private static VipLevelState StateOf(byte level) =>
        level > State.Level ? VipLevelState.Locked
        : level < State.Level ? VipLevelState.Available
        : State.IsActive ? VipLevelState.Active
        : VipLevelState.Current;

    private void LoadLevelsList()
    {
        levelsGrid.DestroyChildren();
        benefitsGrid.DestroyChildren();
        levelButtonsDict.Clear();
        // The old bullet went with the grid's children; while this is null, ShowStates leaves the
        // benefits alone.
        centeredLevel = null;
        for (byte level = 1; level <= Game.VIPLevels.Count; level++)
        {
            var bullet = levelButtonsDict[level] = Node.With<UIVIPLevelBullet>($"Level {level}").In(levelsGrid);
            bullet.OnTap(() => Center(bullet, animate: true));
        }
        StartRoutine(CenterOnOwnLevel());
    }

    private IEnumerator CenterOnOwnLevel()
    {
        yield return Yielders.EndOfFrame;
        // A player at level 0 starts on the bullet of level 1, and a level without a bullet
        // centres nothing.
        if (levelButtonsDict.TryGetValue((byte)Math.Max(1, State.Level), out var own))
            Center(own, animate: false);
    }

    private void Center(UIVIPLevelBullet bullet, bool animate)
    {
        levelsScrollView.CenterOn(bullet, animate);
        // Called directly too, so the benefits don't depend on the scroll view raising its event;
        // if that follows for the same bullet, the check against centeredLevel drops it.
        OnLevelIndicatorCentered(bullet);
    }

    private void OnLevelIndicatorCentered(Node centered)
    {
        if (centered.Get<UIVIPLevelBullet>() is not { } middle || middle == centeredLevel)
            return;
        centeredLevel = middle;
        foreach (var bullet in levelButtonsDict.Values)
            bullet.Focus(bullet == middle);
        // Only one listing may be pending: moving quickly from 3 over 4 to 5 stops the first two
        // routines before they replace the rows.
        StopRoutine(_benefitUpdate);
        _benefitUpdate = StartRoutine(UpdateLevelRewardsDelayed(middle.Level));
    }

    private IEnumerator UpdateLevelRewardsDelayed(byte level)
    {
        // Rows already shown stay for 0.2 seconds and fade for 0.3, so they are replaced after
        // half a second; an empty list is filled at once.
        if (benefitsGrid.ChildCount > 0)
        {
            yield return Yielders.Get(0.2f);
            benefitsGrid.Fade(0, 0.3f);
            yield return Yielders.Get(0.3f);
        }
        LoadBenefitsList(level);
        // Ends a fade-out that may still be running, so that it can't work against the fade-in.
        benefitsGrid.KillTweens();
        benefitsGrid.Fade(1, 0.3f);
    }

    private void LoadBenefitsList(byte level)
    {
        _listedFor = State;
        _benefitsTitle.Text = Localization.Get("VipBenefitsOfLevel", ("LEVEL", level));
        benefitsGrid.DestroyChildren();
        foreach (var (name, amount) in VipBenefits.Of(level, State))
            Node.With<UIBenefitListing>().In(benefitsGrid).Do(row => row.Node.OnDark()).Set(name, amount);
        benefitsScrollView.Node.Require<AutoScroll>().Restart();
    }

    private void ShowStates()
    {
        foreach (var (level, bullet) in levelButtonsDict)
            bullet.Set(StateOf(level), level);
        var state = State;
        // Without a next level the cost is 0, which gives a full bar with no target and avoids
        // dividing by zero. With 150 of 600 points the bar stands at 0.25.
        var needed = Game.VIPLevels.GetValueOrDefault(state.Level + 1)?.PointsNedeed ?? 0;
        vipLevel.Text = Localization.Get("VipDialogProgressBar", ("LEVEL", state.Level));
        _getPoints.SetActive(Game.Instance.CanVipRise);
        nextLoginStatusLabel.SetActive(Game.Instance.CanVipRise);
        progressBar.Value = needed == 0 ? 1 : (float)state.Points / needed;
        progressBar.Text = Utils.FormatNumber(state.Points) + (needed == 0 ? "" : $" / {Utils.FormatNumber(needed)}");
        // A streak of 3 days promises 3 * 20 + 40 = 100 points; from 8 days on the limit of 200
        // holds.
        nextLoginStatusLabel.Text = Localization.Get(
            "VipNextLogin",
            ("POINTS", Utils.FormatNumber(Math.Min(MostLoginPoints, state.DaysInARow * 20 + 40)))
        );
        currentLoginStreakLabel.Text = Localization.Fact("VipLoginStreak", state.DaysInARow);
        UpdateStatus();
        // It also says how many points the level is away.
        if (centeredLevel != null && _listedFor != null && _listedFor != Game.Instance.VipState.Value)
            LoadBenefitsList(centeredLevel.Level);
    }

    private void UpdateStatus() =>
        _status.Set(
            State.IsActive,
            Localization.Fact("TimeLeft", Utils.FormatTime(State.IsActive ? Utils.GetTimeLeft(State.ExpireDate) : 0))
        );
}
