namespace tovo.Marches;

/// <summary>The checks between the tile that was tapped last and a military action on it. It sends nothing itself.</summary>
public static partial class MilitaryManager
{
    private static GameManager Manager => GameManager.Instance;
    private static User Me => Game.Instance.User;
    private static MapCacheResource? Target => Manager.activeKingdomTile?.CacheResource;
    private static bool IsMainGame => GameManager.gameType == GameType.MainGame;

    public static void StartScout()
    {
        if (
            Target
            is CastleCacheResource { HasShield: true }
                or WonderCacheResource { Status: WonderCacheResource.WonderStatus.PROTECTED }
        )
            UINotification.Instance.ShowFailure("CantScoutUserHasShieldDescription", "CantScoutUserHasShieldTitle");
        else if (Target is WonderCacheResource wonder && Me.AllianceId == 0)
            SayWonderNeedsAlliance(wonder, "MiniWonderNoticeNoAllianceScout");
        else if (IsMainGame && SelectionRules.HasPeaceShield)
        {
            Manager.ExecuteAfterHideAll = GameManager.QueueAction.None;
            UIGeneralModalWithConfirmation.AskTerms(
                "ActiveShieldPopUp",
                "ActiveShieldPopUpDescription",
                OpenScoutModal
            );
        }
        else
        {
            ReturnToTileAfterwards();
            OpenScoutModal();
        }
    }

    public static void StartExplore()
    {
        ReturnToTileAfterwards();
        Manager.ScreenManager.Show<UIModalExplore>();
    }

    public static void ShowAttackWindow()
    {
        if (Manager.activeKingdomTile == null)
            return;
        if (Target is CastleCacheResource { HasShield: true })
            UINotification.Instance.ShowFailure("CantAttackUserHasShieldDescription", "CantAttackUserHasShieldTitle");
        else if (Target is WonderCacheResource { Status: WonderCacheResource.WonderStatus.PROTECTED })
            UINotification.Instance.Show(
                Localization.Get("CantScoutUserHasShieldTitle") + "*",
                Localization.Get("CantScoutUserHasShieldDescription"),
                "error_icon"
            );
        else if (Target is WonderCacheResource wonder && Me.AllianceId == 0)
            SayWonderNeedsAlliance(wonder, "MiniWonderNoticeNoAllianceAttack");
        else if (Game.Instance.MultipleHeroesEnabled && IsMainGame)
            UIWindowSelectTroops.Open(March.Type.None);
        else
        {
            if (Target is CastleCacheResource)
                ReturnToTileAfterwards();
            Manager.ShowSelectMarchTroopsWindowUIButton();
        }
    }

    /// <param name="capacity">What the target's embassy still holds.</param>
    public static void ShowReinforceWindow(float x, float y, uint capacity)
    {
        if (Game.Instance.MultipleHeroesEnabled)
        {
            CloseOlderScreens();
            UIWindowSelectTroops.Open(March.Type.Reinforce, new(x, y), capacity);
        }
        else
            Manager.ShowSelectMarchTroopsWindow(March.Type.Reinforce, new(x, y), capacity);
    }

    public static void ShowRallyWindow() => ShowRallySelection(March.Type.RallyStart, fortLevel: 0);

    public static void ShowRallyFortWindow(int fortLevel) => ShowRallySelection(March.Type.RallyFortStart, fortLevel);

    public static void ShowRallyJoinWindow(Rally rally)
    {
        var isFort = rally.Target?.Type == ReportTargetType.Fort;
        if (Game.Instance.MultipleHeroesEnabled)
        {
            CloseOlderScreens();
            UIWindowSelectTroops.Open(March.Type.RallyJoin, isRallyFort: isFort);
        }
        else
            Manager.ShowSelectMarchTroopsWindow(
                March.Type.RallyJoin,
                Vector2.Zero,
                0,
                isFort,
                rally.Target?.TargetLevel ?? 0
            );
    }

    private static void ShowRallySelection(March.Type type, int fortLevel)
    {
        if (!Game.Instance.MultipleHeroesEnabled)
        {
            ReturnToTileAfterwards();
            Manager.ShowSelectMarchTroopsWindow(type, Vector2.Zero, fortLevel: fortLevel);
            return;
        }
        CloseOlderScreens();
        UIWindowSelectTroops.Open(type, isRallyFort: type == March.Type.RallyFortStart);
    }

    private static void OpenScoutModal()
    {
        if (IsMainGame && Game.Instance.Researches[(int)ResearchTypes.Type.Military_Scout].CurrentLevel == 0)
            UIGeneralModal.InformTerms("ConditionsNotMet", "ResearchScoutingDescription", "ResearchScouting");
        else
            UIModal.Instance.HideExistingAndShow(Manager.uiModals.scoutModal);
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
        var name = Game.Instance.GetWonderDefinition(wonder.WonderType)?.GetLocalizedName() ?? "";
        UIGeneralModal.Inform(Localization.Get("Error"), Localization.Get(term).Replace("{MINI_WONDER_NAME}", name));
    }
}
