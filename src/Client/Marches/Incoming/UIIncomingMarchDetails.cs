/*
 * Shows as much of an incoming march as the level of the player's watchtower allows.
 * SetIncomingMarch must be called before the window is enabled; OnEnabled then registers Refresh
 * and starts a progress update each second. Refresh reads the level once and hands it to the Show
 * methods, which fill or hide their own part of the window. The end of the march is noticed when
 * its id is no longer in PlayerIncomingMarches.
 */
namespace tovo.Marches;

/// <summary>One incoming march. Every second level of the watchtower reveals more of it.</summary>
public sealed partial class UIIncomingMarchDetails : View
{
    /// <summary>
    /// These levels are lower bounds, compared with &gt;=, so a higher level keeps what lower ones
    /// reveal.
    /// </summary>
    private const int SeesKind = 3;
    private const int SeesSender = 5;
    private const int SeesArrival = 7;
    private const int SeesAlliance = 9;
    private const int SeesSize = 11;
    private const int SeesTroopKinds = 13;
    private const int CountsTroops = 15;
    private const int SeesLordsLevel = 17;
    private const int SeesResearch = 19;
    private const int SeesHome = 21;
    /// <summary>
    /// Above the highest bound, 21, so in the arena no detail is held back for the level and no
    /// upgrade is advised.
    /// </summary>
    private const int ArenaLevel = 22;

    private IncomingMarch? incomingMarch;

    /// <summary>
    /// Someone who merely watches the arena does not count as being in it and gets the level of his
    /// own tower.
    /// </summary>
    private static bool IsInArena => GameManager.gameType == GameType.BattleRoyale && !ArenaHelper.Instance.IsWatching;

    /// <summary>
    /// Without a tower the level counts as 1, which is below the first bound.
    /// </summary>
    private static int WatchtowerLevel =>
        IsInArena ? ArenaLevel : Math.Max(1, Game.Instance.GetBuildingLevel(BuildingsTypes.WATCHTOWER));

    public void SetIncomingMarch(IncomingMarch march) => incomingMarch = march;

    public void ShowEnemyOnMap() => GameManager.Instance.GoToMapGridPosition(incomingMarch!.PlayerCoordinates);

    protected override void OnEnabled()
    {
        // Refresh and UpdateProgress use the march without a null check, so they must not be
        // started without one.
        if (incomingMarch == null)
            return;
        KeepUpToDate(Refresh);
        // The first tick comes after a second; until then the bar shows what Refresh has set,
        // since that ends with UpdateProgress.
        Repeat(UpdateProgress, 1, 1);
        _list.ScrollToStart();
    }

    /// <summary>
    /// Stops the repeated update, which would otherwise go on while hidden and be joined by a
    /// second one at the next opening.
    /// </summary>
    protected override void OnDisabled() => CancelInvoke();

    private void Refresh()
    {
        var march = incomingMarch!;
        var level = WatchtowerLevel;
        var isAttack = march.MarchType.IsAttack();
        ShowKind(march, level);
        ShowSender(march, level);
        ShowTroops(march, level, isAttack);
        ShowLord(march, level, isShown: isAttack && level >= CountsTroops);
        ShowResearch(march, isShown: isAttack && level >= SeesResearch && !IsInArena);
        // The button leads to the sender's coordinates, so it is held back until level 21, and for
        // marches that are no attack it is not shown.
        _footer.SetActive(isAttack && level >= SeesHome && !ArenaHelper.Instance.IsWatching);
        _upgradeAdvice.SetActive(level < SeesHome);
        UpdateProgress();
    }

    private static void Reveal(Label label, bool isShown, string text)
    {
        label.SetActive(isShown);
        label.Text = text;
    }

    private static void AddRow(Node list, string name, string left, string right, string sprite, Atlas atlas) =>
        Node.With<UIRowListing>(name).In(list).Set(left, right, sprite, atlas);

    private void ShowKind(IncomingMarch march, int level)
    {
        var target = march.IsWonderMarch ? Localization.Get("WonderName") : Game.Instance.User.Name;
        // Returning reinforcements are presented as plain reinforcements. The hostility check
        // below still uses the march's own type.
        var type = march.MarchType == March.Type.ReturningReinforce ? March.Type.Reinforce : march.MarchType;
        var kind = MarchKind.Of(type);
        var word = Localization.Get(kind.Threat);
        var isKnown = level >= SeesKind;
        // Below level 3 a friendly march also gets the foe's banner and the red bar, so the
        // colours do not give away what the tower has not seen.
        var isFriend = isKnown && !march.IsHostile;
        _friend.SetActive(isFriend);
        _foe.SetActive(!isFriend);
        marchProgressBar.Fill.SpriteName = isFriend ? "bar_blue" : "bar_red";
        Reveal(marchType, isKnown, Localization.Fact("MarchType", word));
        marchTypeIcon.SpriteName = (isKnown ? kind.ThreatIcon : null) ?? "icon_question";
        // The order matters: a march at troops in the field is described by that alone, even when
        // its kind is known. For the others, the kind is named from level 3 on.
        incomingMarchText.Text =
            !march.IsTowardsPlayer ? Localization.Get("IncomingMarchTowardsTile")
            : isKnown ? Localization.Get("IncomingMarchDetailsBannerText2", ("MarchType", word), ("Player1", target))
            : Localization.Get("IncomingMarchTowardsCastle", ("Player", target));
    }

    private void ShowSender(IncomingMarch march, int level)
    {
        var home = IsInArena
            ? Localization.Get("ArenaTitle") + KingdomsHandler.GetArenaDisplayCoordinates(march.PlayerCoordinates)
            : KingdomsHandler.GetDisplayCoordinatesWithKingdomString(march.PlayerCoordinates);
        // The text is set even while the label is hidden; the level decides visibility alone.
        Reveal(playerName, level >= SeesSender, Localization.Fact("UserName", march.PlayerName));
        Reveal(playerCoordinates, level >= SeesSender, Localization.Fact("KingdomCoord", home));
        Reveal(
            allianceName,
            level >= SeesAlliance && march.HasAlliance,
            Localization.Fact("Alliance", DisplayName.Join(march.AllianceAcronym, march.AllianceName))
        );
    }

    private void ShowTroops(IncomingMarch march, int level, bool isAttack)
    {
        // From level 15 on the exact number is shown for attacks. Below that, and for other kinds,
        // a "~" marks it as an estimate.
        var isCounted = level >= CountsTroops;
        troopsHeader.SetActive(level >= SeesSize && march.MarchType is not (March.Type.Scout or March.Type.Trade));
        attackingTroops.Text = (isCounted && isAttack ? "" : "~") + Utils.FormatNumber(march.AttackingTroopsNumber);
        // Refresh can run many times, so old rows go first or they would pile up. This comes
        // before the return, so that none are left when rows are not to be shown.
        _troopRows.DestroyChildren();
        if (level < SeesTroopKinds || !(isAttack || march.MarchType == March.Type.Reinforce))
            return;

        // Levels 13 and 14 list just the kinds, without amounts. From 15 on the tiers and amounts
        // follow, and the arena reads its own tier.
        var troops =
            IsInArena ? march.GetTroopsTypesArena()
            : isCounted ? march.GetTroopsTypesAdvanced()
            : march.GetTroopsTypesBasic();
        foreach (var (name, amount) in troops)
        {
            // The dictionary carries no tier, so it is derived from the localized name.
            var sprite = isCounted ? $"{TroopTypes.GetTierFromName(name)}_roman_small" : "more_profile";
            AddRow(_troopRows, "8. Troop", name, isCounted ? amount : "", sprite, TextureHandler.Instance.uiAtlas);
        }
    }

    private void ShowLord(IncomingMarch march, int level, bool isShown)
    {
        // When isShown is false both cards are hidden, so a missing lord is not given away early.
        heroInBattle.SetActive(isShown && march.HeroInBattle);
        noHero.SetActive(isShown && !march.HeroInBattle);
        heroName.Text = Localization.Get("LordName", ("NAME", march.PlayerName));
        heroLevel.Text = level >= SeesLordsLevel ? Localization.Fact("HeroLevel", $"{march.HeroLevel}") : "";
    }

    private void ShowResearch(IncomingMarch march, bool isShown)
    {
        researchHeader.SetActive(isShown);
        _researchRows.DestroyChildren();
        if (!isShown)
            return;
        foreach (var (key, level) in march.MilitaryResearches.Members())
        {
            // Keys are research types as text. One that is no number, is 0 or less, or lies past
            // the end of names is skipped. The same index reads stringId, which must be at least
            // as long as names.
            if (int.TryParse(key, out var type) && type > 0 && type < ResearchTypes.names.Length)
                AddRow(
                    _researchRows,
                    "99. Research",
                    ResearchTypes.names[type],
                    Utils.FormatLevel(level.AsInt()),
                    ResearchTypes.stringId[type],
                    TextureHandler.Instance.researchAtlas
                );
        }
    }

    private void UpdateProgress()
    {
        var (left, whole) = (incomingMarch!.TimeLeft, incomingMarch.RealTime);
        // Looks for the id in the live list, since the window keeps its march object after the
        // march has been removed.
        var isOver = GameManager.Instance.PlayerIncomingMarches.All(march => march.Id != incomingMarch.Id);
        // The end is shown at any level; the time of arrival needs level 7.
        marchProgressBar.SetActive(isOver || WatchtowerLevel >= SeesArrival);
        // With 30 of 120 seconds left the bar stands at 1 - 30 / 120 = 0.75; the cast to float
        // keeps the division from giving 0. A total of 0 would divide by zero, so the bar is left
        // empty.
        marchProgressBar.Value = isOver || whole == 0 ? 0 : 1 - (float)left / whole;
        marchProgressBar.Text = isOver
            ? Localization.Get("IncomingMarchFinished")
            : Localization.Fact("TimeUntillArival", $"{Utils.FormatTime(left)} / {Utils.FormatTime(whole)}");
    }
}
