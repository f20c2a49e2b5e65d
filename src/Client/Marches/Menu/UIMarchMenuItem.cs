/*
 * Fills a row from whichever record it is given and keeps its progress moving. Set stops the
 * running ticks, then hands the record to the method for its class, which writes texts, buttons
 * and starting numbers. Marches and gatherings advance through UpdateProgressTimer and rallies
 * through UpdateRallyTimer, while reinforcements and armies have no tick. Progress is counted on
 * from the starting numbers, not read from the record again. When it runs out, or a rally leaves
 * the list, End has the enclosing UIMarchMenu remove the row.
 */
namespace tovo.Marches;

/// <summary>A row of the march menu: a march, a gathering, a rally, reinforcements or an army.</summary>
public sealed partial class UIMarchMenuItem : View
{
    /// <summary>
    /// Rallies and reinforcements have no member here; their rows are told by currentRally and
    /// currentReinforcement.
    /// </summary>
    public enum UIMarchMenuItemType
    {
        None,
        March,
        Gathering,
        Army,
    }

    public enum MarchButtonType
    {
        None = 0,
        Recall = 1,
        GoTo = 3,
        Cancel = 5,
    }

    private const string gatherMarchIconName = "gather_icon";
    private const string rallyMarchIconName = "queue_rally_icon";
    private const string reinforceMarchIconName = "queue_reinforce_icon";
    private const string armyIconName = "attack_icon";
    private const float FirstTick = 0.001f;

    /// <summary>Seconds for a march. For a gathering: the goal, the amount so far, and the amount a second.</summary>
    private float m_TimeTotal,
        m_TimeLeft,
        m_Speed;
    /// <summary>
    /// The id of the march, gathering or army. Rallies and reinforcements leave it unset.
    /// </summary>
    private ulong m_Id;
    private Vector2 gridCoords;
    private UIMarchMenuItemType menuItemType;
    private Rally? currentRally;
    private ActiveReinforcement? currentReinforcement;
    private PlayerGatheringCacheResource? _gathering;

    private static GameManager Manager => GameManager.Instance;

    /// <param name="record">Of anything that is out.</param>
    public void Set(object record)
    {
        // Its first words give way to others after a second.
        if (_gathering != null && record == _gathering)
            return;
        // A refresh calls this again for marches already shown. Without the cancel a second tick
        // would run beside the first, and the time would fall twice as fast.
        CancelInvoke();
        switch (record)
        {
            case PlayerMarchCacheResource march:
                SetValuesMarch(march);
                break;
            case PlayerGatheringCacheResource gathering:
                SetValuesGathering(gathering);
                break;
            case Rally rally:
                SetRallyMarch(rally);
                break;
            case ActiveReinforcement reinforcement:
                SetReinforcementMarch(reinforcement);
                break;
            case PlayerArmyCacheResource army:
                SetArmyInfo(army);
                break;
        }
    }

    public void SetValuesMarch(PlayerMarchCacheResource march)
    {
        (menuItemType, m_Id) = (UIMarchMenuItemType.March, march.MarchID);
        var kind = MarchKind.Of(march.MarchType);
        var title = kind.Title == "" ? "" : Localization.Get(kind.Title);
        // Only the way out to gather can collide; the journey home has another type. The warning
        // is added to the title in red.
        if (march.MarchType == March.Type.Gather && WillCollide(march.CoordFinish))
            title = $"[000000]{title}[-][000000]:[-] [FF0000]{Localization.Get("MarchMenuCollisionWarning")}[-]";
        SetUpMarchItem(
            kind.Icon,
            title,
            kind.Way == "" ? "" : Place(kind.Way, march.CoordFinish),
            UIMarchMenu.GetNumberOfTroops(march.Troops),
            march.HasHero
        );
        SetButtons(kind.Button);
        // Follows MarchTimer, which offers no speed-up for a rally either.
        _speedUpButton.SetActive(march.MarchType != March.Type.Rally);

        (m_TimeTotal, m_TimeLeft, m_Speed) = (
            (int)march.RealTime,
            (int)(march.InitialTimeLeft - SecondsSince(march.UpdatedAt)),
            1
        );
        // The time since the last update is already taken off: 300 seconds left, updated 40
        // seconds ago, gives 260. Of 600 in all, the bar then starts at about 0.57.
        ShowTimeLeft();
        Repeat(UpdateProgressTimer, FirstTick, 1);
    }

    public void SetValuesGathering(PlayerGatheringCacheResource gathering)
    {
        (menuItemType, m_Id, _gathering) = (UIMarchMenuItemType.Gathering, gathering.gatheringId, gathering);
        (m_TimeTotal, m_Speed) = (gathering.TotalAmount, gathering.Speed);
        // Brings the amount up to now: 1000 at the start and 2.5 a second make 1250 after 100
        // seconds. The cast drops any fraction.
        m_TimeLeft = (int)(gathering.CurrentAmount + m_Speed * SecondsSince(gathering.StartTime));
        SetUpMarchItem(
            gatherMarchIconName,
            "",
            Place("GatheringAt", gathering.GridPosition),
            UIMarchMenu.GetNumberOfTroops(gathering.Troops),
            gathering.HasHero
        );
        SetButtons(MarchButtonType.Recall);
        // Also writes the title, which was left empty above because it depends on what is being
        // gathered.
        ShowHarvest(gathering, isFirst: true);
        Repeat(UpdateProgressTimer, FirstTick, 1);
    }

    public void SetRallyMarch(Rally rally)
    {
        currentRally = rally;
        SetUpMarchItem(
            rallyMarchIconName,
            Localization.Get("Rally"),
            Place("MarchingTo", rally.Target?.Coordinates ?? default),
            rally.TroopsRallied,
            rally.HasHero
        );
        // Must follow SetUpMarchItem, which puts the player's own avatar there whenever the rally
        // has a hero.
        if (!rally.IsOwn)
            heroSprite.SpriteName = RallyLooks.Portrait(rally.Owner);
        // Only the player's own rally can be cancelled from here; for one he joined, None leaves
        // just the map button.
        SetButtons(rally.IsOwn ? MarchButtonType.Cancel : MarchButtonType.None);
        Repeat(UpdateRallyTimer, FirstTick, 1);
    }

    public void SetReinforcementMarch(ActiveReinforcement reinforcement)
    {
        currentReinforcement = reinforcement;
        // A WonderId other than 0 means the troops stand at a wonder, which is then named instead
        // of a player.
        var host = reinforcement.WonderId != 0 ? Localization.Get("WonderName") : reinforcement.PlayerName;
        var place = Localization.Get(
            "MarchMenuLocation",
            ("K", reinforcement.DisplayK),
            ("X", reinforcement.DisplayX),
            ("Y", reinforcement.DisplayY)
        );
        SetUpMarchItem(
            reinforceMarchIconName,
            Localization.Phrase("Reinforcing", host),
            place,
            reinforcement.Troops,
            hasHero: false
        );
        SetButtons(MarchButtonType.Recall);
        (marchProgressBar.Value, marchProgressBar.Fill.SpriteName) = (1, "progress_bar_blue");
        // With no progress to measure, the bar is a full but faded stripe.
        marchProgressBar.Opacity(0.4f);
    }

    public void SetArmyInfo(PlayerArmyCacheResource army)
    {
        (menuItemType, m_Id, gridCoords) = (UIMarchMenuItemType.Army, army.ID, army.GridPosition);
        SetUpMarchItem(
            armyIconName,
            Localization.Get("YourArmy"),
            Place("BattleAt", gridCoords),
            army.TrData?.totalTroopsCount.Value,
            army.HasHero
        );
        SetButtons(MarchButtonType.None);
        marchProgressBar.SetActive(false);
    }

    public void UpdateProgressTimer()
    {
        // The sign depends on _gathering: without one, seconds are taken off; with one, the yield
        // of a second is added, so 1250 becomes 1252.5 at a speed of 2.5.
        m_TimeLeft += _gathering == null ? -m_Speed : m_Speed;
        if (_gathering == null)
            ShowTimeLeft();
        else
            ShowHarvest(_gathering, isFirst: false);
        // Both limits are strict. A march at exactly 0 stays for one more tick, and a gathering
        // stays until it has passed its total, not merely reached it.
        if (_gathering == null ? m_TimeLeft < 0 : m_TimeLeft > m_TimeTotal)
            End();
    }

    public void UpdateRallyTimer()
    {
        // As long as ShowCountdown returns true there is nothing else to do. Once it returns false
        // the ticks stop, but the row goes only if the rally no longer belongs in the march list.
        if (currentRally == null || RallyLooks.ShowCountdown(currentRally, marchProgressBar))
            return;
        CancelInvoke();
        if (!currentRally.IsInMarchList)
            End();
    }

    /// <summary>
    /// Swaps in the game's present object for the same rally, so that the timer and the map button
    /// do not read an old one. If the rally cannot be found, the last known object stays in use.
    /// </summary>
    public void UpdateCurrentRally() =>
        currentRally = currentRally == null ? null : Game.Instance.FindRally(currentRally.ID) ?? currentRally;

    protected override void OnEnabled() => WhileEnabled(GameManager.UpdateRally.Subscribe(UpdateCurrentRally));

    protected override void OnDisabled() => CancelInvoke();

    private static string Place(string term, Vector2 position) =>
        Localization.Phrase(term, OwnMarches.Coordinates(position));

    private static float SecondsSince(DateTime time) => (float)(Clock.UtcNow - time).TotalSeconds;

    /// <summary>
    /// When no incoming march shares the destination, the null fails the pattern and means no
    /// collision. A wonder march, or one without target coordinates, does not count even if the
    /// position is equal.
    /// </summary>
    private static bool WillCollide(Vector2 destination) =>
        Manager.PlayerIncomingMarches.FirstOrDefault(march => march.TargetCoordinates == destination)
            is { HasTargetCoordinates: true, IsWonderMarch: false };

    private void SetUpMarchItem(string? icon, string kind, string coordinates, long? troops, bool hasHero)
    {
        (marchIcon.SpriteName, marchType.Text, marchCoordinates.Text, marchTroops.Text) = (
            icon,
            kind,
            coordinates,
            OwnMarches.TroopsText(troops)
        );
        // Null is not equal to 0, so an unknown number keeps its line, worded by TroopsText, while
        // a known 0 hides it.
        marchTroops.SetActive(troops != 0);
        heroHolder.SetActive(hasHero);
        if (hasHero)
            heroSprite.Sprite = Manager.uiComponents.userAvatar.Sprite;
    }

    /// <summary>
    /// The bar fills as time runs out: 150 of 600 seconds left gives 0.75. A total of 0 shows a
    /// full bar and avoids the division.
    /// </summary>
    private void ShowTimeLeft() =>
        (marchProgressBar.Value, marchProgressBar.Text) = (
            m_TimeTotal > 0 ? 1 - m_TimeLeft / m_TimeTotal : 1,
            OwnMarches.TimeLeftText(m_TimeLeft)
        );

    private void ShowHarvest(PlayerGatheringCacheResource gathering, bool isFirst)
    {
        // In the arena these figures belong to the current item, not the whole field: with items
        // of weight 100 and 50 and 120 gathered, the row shows 20 of 50.
        var ((name, done, goal), verb) = (GatheringProgress.Of(gathering, m_TimeLeft), Localization.Get("Gathering"));
        marchType.Text = WillCollide(gathering.GridPosition)
            ? $"[000000]{verb} {name}[-] [000000]|[-] [FF0000]{Localization.Get("PushTitle9")}[-]"
            : $"{verb} {name}";
        var amounts = $"{Utils.FormatNumber(done)}/{Utils.FormatNumber(goal)}";
        // The cast avoids integer division, which would give 0 until the goal is reached. A goal
        // of 0, as in an arena field without items, leaves the bar empty.
        marchProgressBar.Value = goal > 0 ? (float)done / goal : 0;
        marchProgressBar.Text = isFirst ? Localization.Pair(name, amounts) : $"{verb} {amounts}";
    }

    private void End()
    {
        // The answer to a request may arrive after the row is gone, so its life is checked first.
        // Outside a UIMarchMenu nothing is removed.
        if (this.IsAlive())
            Node.GetInParents<UIMarchMenu>()?.Remove(this);
    }
}
