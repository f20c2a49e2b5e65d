/*
 * Stands between the popup of a tile and the windows for attacks, scouting, reinforcements and
 * rallies. An attack or a scout is first tested against shields and alliance rules, and a failed
 * test tells the player why and opens nothing. After that the choice of window hangs on
 * MultipleHeroesEnabled: UIWindowSelectTroops if it is set, otherwise the GameManager's selection.
 * The state shared with the GameManager is ExecuteAfterHideAll, which says whether the tile's
 * popup returns once everything is hidden.
 */
namespace tovo.Marches;

/// <summary>The checks between a tile's popup and a military action on that tile. It sends nothing itself.</summary>
public static partial class MilitaryManager
{
    private static GameManager Manager => GameManager.Instance;
    private static User Me => Game.Instance.User;
    private static bool IsMainGame => GameManager.gameType == GameType.MainGame;

    /// <summary>The button of a popup that sends an army there, to attack, hunt, occupy or gather.</summary>
    public static void OrderMarch(MarchTarget target)
    {
        // ShowAttackWindow makes the same test again, because it is public and here runs only when
        // the UIManager calls back, by which time the tile's record may differ.
        if (MayAttack(target))
            UIManager.Instance.OnUserTryCreateMarch(
                () => ShowAttackWindow(target),
                MarchPanelWindowScript.CreateMarchType.Other,
                target
            );
    }

    public static void StartScout(MarchTarget target)
    {
        // The order decides which message is seen: the target's protection first, then the missing
        // alliance, and the player's own shield last, since that one is a question and not a
        // refusal.
        if (
            target.Record
            is CastleCacheResource { HasShield: true }
                or WonderCacheResource { Status: WonderCacheResource.WonderStatus.PROTECTED }
        )
            UINotification.Instance.ShowFailure("CantScoutUserHasShieldDescription", "CantScoutUserHasShieldTitle");
        else if (target.Record is WonderCacheResource wonder && Me.AllianceId == 0)
            SayWonderNeedsAlliance(wonder, "MiniWonderNoticeNoAllianceScout");
        else if (IsMainGame && SelectionRules.HasPeaceShield)
        {
            // Cleared before the question opens, so that hiding the other screens does not bring
            // the tile's popup back over it.
            Manager.ExecuteAfterHideAll = GameManager.QueueAction.None;
            UIGeneralModalWithConfirmation.AskTerms(
                "ActiveShieldPopUp",
                "ActiveShieldPopUpDescription",
                () => OpenScoutModal(target)
            );
        }
        else
        {
            ReturnToTileAfterwards();
            OpenScoutModal(target);
        }
    }

    /// <summary>Opens the troop selection of whoever leads, unless what stands there may not be attacked.</summary>
    public static void ShowAttackWindow(MarchTarget target)
    {
        if (!MayAttack(target))
            return;
        // The arena keeps the GameManager's selection for attacks even when multiple heroes are
        // enabled.
        if (Game.Instance.MultipleHeroesEnabled && IsMainGame)
            UIWindowSelectTroops.Open(March.Type.None, target);
        else
        {
            // Only a castle's popup is queued to return; for other targets the queued action stays
            // as it was.
            if (target.Record is CastleCacheResource)
                ReturnToTileAfterwards();
            Manager.ShowSelectMarchTroopsWindowUIButton(target);
        }
    }

    /// <param name="capacity">What the target's embassy still holds.</param>
    public static void ShowReinforceWindow(float x, float y, uint capacity)
    {
        var target = MarchTarget.At(new(x, y));
        if (Game.Instance.MultipleHeroesEnabled)
        {
            // The older screens have to go first, since ShowClean would otherwise act on the
            // window that is about to open.
            CloseOlderScreens();
            UIWindowSelectTroops.Open(March.Type.Reinforce, target, capacity);
        }
        else
            Manager.ShowSelectMarchTroopsWindow(March.Type.Reinforce, target, capacity);
    }

    public static void ShowRallyWindow(MarchTarget target) =>
        ShowRallySelection(March.Type.RallyStart, target, fortLevel: 0);

    public static void ShowRallyFortWindow(MarchTarget target, int fortLevel) =>
        ShowRallySelection(March.Type.RallyFortStart, target, fortLevel);

    /// <summary>
    /// Joining needs no tile, so the target is left at its default. A rally without a target counts
    /// as no fort, with level 0.
    /// </summary>
    public static void ShowRallyJoinWindow(Rally rally)
    {
        var isFort = rally.Target?.Type == ReportTargetType.Fort;
        if (Game.Instance.MultipleHeroesEnabled)
        {
            CloseOlderScreens();
            UIWindowSelectTroops.Open(March.Type.RallyJoin, default, isRallyFort: isFort);
        }
        else
            Manager.ShowSelectMarchTroopsWindow(
                March.Type.RallyJoin,
                default,
                0,
                isFort,
                rally.Target?.TargetLevel ?? 0
            );
    }

    /// <summary>If not, the player has been told why.</summary>
    private static bool MayAttack(MarchTarget target)
    {
        // Protection is tested before membership, so a player without an alliance who picks a
        // protected wonder is told about the protection. Only a target that passes all three tests
        // reaches the true.
        if (target.Record is CastleCacheResource { HasShield: true })
            UINotification.Instance.ShowFailure("CantAttackUserHasShieldDescription", "CantAttackUserHasShieldTitle");
        else if (target.Record is WonderCacheResource { Status: WonderCacheResource.WonderStatus.PROTECTED })
            UINotification.Instance.Show(
                Localization.Get("CantScoutUserHasShieldTitle") + "*",
                Localization.Get("CantScoutUserHasShieldDescription"),
                "error_icon"
            );
        else if (target.Record is WonderCacheResource wonder && Me.AllianceId == 0)
            SayWonderNeedsAlliance(wonder, "MiniWonderNoticeNoAllianceAttack");
        else
            return true;
        return false;
    }

    /// <summary>The caller's own troops have to fit into his Hall of War too.</summary>
    private static uint RallyCapacityAgainst(MarchTarget target)
    {
        var (requirements, hall) = (
            Game.Instance.Requirements,
            Game.Instance.GetBuildingLevel(BuildingsTypes.HALL_OF_WAR)
        );
        var research = requirements.ResearchRequirements;
        // The Hall of War's share and one research share are added, never both research shares. If
        // the hall gives 50,000 and the attack research 10,000, a castle allows 60,000; against a
        // wonder the wonder research takes the place of that 10,000.
        return (uint)(
            requirements.ConstructionRequirements.GetHallOfWarRallyCapacity(hall)
            + (
                target.Record is WonderCacheResource
                    ? research.GetWonderRallyCapacity()
                    : research.GetAttackRallyCapacity()
            )
        );
    }

    private static void ShowRallySelection(March.Type type, MarchTarget target, int fortLevel)
    {
        // The cap is worked out before the branch, so both selections get the same one. The fort
        // level is passed on only without multiple heroes; the other window learns just whether
        // the rally is against a fort.
        var capacity = RallyCapacityAgainst(target);
        if (!Game.Instance.MultipleHeroesEnabled)
        {
            ReturnToTileAfterwards();
            Manager.ShowSelectMarchTroopsWindow(type, target, capacity, fortLevel: fortLevel);
            return;
        }
        CloseOlderScreens();
        UIWindowSelectTroops.Open(type, target, capacity, type == March.Type.RallyFortStart);
    }

    private static void OpenScoutModal(MarchTarget target)
    {
        // Level 0 of the scouting research blocks scouting in the main game only; the arena goes
        // straight to the modal.
        if (IsMainGame && Game.Instance.Researches[(int)ResearchTypes.Type.Military_Scout].CurrentLevel == 0)
            UIGeneralModal.InformTerms("ConditionsNotMet", "ResearchScoutingDescription", "ResearchScouting");
        else
            Manager.uiModals.scoutModal.ShowFor(target);
    }

    // Not for a named screen: its first question would bring the popup back over it.
    private static void ReturnToTileAfterwards() => Manager.ExecuteAfterHideAll = GameManager.QueueAction.OpenTilePopup;

    private static void CloseOlderScreens()
    {
        UIModal.Instance.HideLast();
        UIWindow.ShowClean(null);
    }

    private static void SayWonderNeedsAlliance(WonderCacheResource wonder, string term)
    {
        // A wonder without a definition leaves the name empty, and the message still appears.
        var name = Game.Instance.GetWonderDefinition(wonder.WonderType)?.GetLocalizedName() ?? "";
        UIGeneralModal.Inform(Localization.Get("Error"), Localization.Get(term).Replace("{MINI_WONDER_NAME}", name));
    }
}
