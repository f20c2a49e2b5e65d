/*
 * Gathers static checks, texts and actions for castles, and keeps no state of its own: the user
 * and the game are read anew on each call. AsAlly decides who counts as an ally, and its result is
 * what SendResources expects. The actions hand the work on to GameManager, its windows or
 * MilitaryManager, after whatever checks they need.
 */
namespace tovo.MapScreens;

/// <summary>What both castle popups know of a castle, and do about it.</summary>
public static class CastleActions
{
    public static bool IsOfficer => Me.IsInAlliance && Me.AllianceRank >= AllianceRanks.Officer;

    /// <summary>By the first of the player's titles in the kingdom where he stands.</summary>
    public static bool IsKing =>
        Me.MyWonderTitles.Find(title => title.Key == Me.KingdomId).Value == (int)WonderTitleKind.King;

    private static User Me => Game.Instance.User;
    private static GameManager Manager => GameManager.Instance;

    public static string KillsText(this CastleCacheResource castle) =>
        castle.Kills < 1 ? "-" : Utils.FormatNumber(castle.Kills);

    /// <summary>
    /// The test is on the joined string, so a castle with only an acronym still shows it.
    /// </summary>
    public static string AllianceText(this CastleCacheResource castle) =>
        castle.AllianceAcronym + castle.AllianceName is { Length: > 0 } name ? name : "-";

    /// <summary>Null unless the owner is of the player's alliance. The arena knows no allies.</summary>
    public static AllianceMember? AsAlly(this CastleCacheResource castle)
    {
        // An AllianceID below 1 means no ally, even if the two IDs are equal.
        if (TappedTile.InArena || castle.AllianceID < 1 || castle.AllianceID != Me.AllianceId)
            return null;
        // The member gets the coordinates as displayed, but the real kingdom id.
        var shown = KingdomsHandler.GetDisplayGridPosition(castle.GridPosition);
        return new AllianceMember(
            castle.OwnerID,
            castle.OwnerName,
            KingdomsHandler.GetRealKingdomId(castle.GridPosition),
            (int)shown.X,
            (int)shown.Y,
            castle.AllianceStatus ?? "",
            allianceId: 0,
            side: 0
        );
    }

    public static void LogPopup(bool isMyCity, string action) =>
        MetricsManagerHandler.Log_ActionKingdomView(isMyCity ? "My Castle Tile" : "Castle Tile", action);

    public static void GrantTitle() => UIWindow.Show(Manager.uiWindows.uiWonderAssignTitlesView);

    public static void Rally(MarchTarget target)
    {
        // A target without a castle record skips the checks here. For a castle,
        // CheckRallyButtonStatus itself tells the player why a rally is refused, so nothing more
        // is done on false.
        if (
            target.Record is not CastleCacheResource castle
            || RallyChecks.CheckRallyButtonStatus(castle.OwnerID, castle)
        )
            MilitaryManager.ShowRallyWindow(target);
    }

    /// <summary>
    /// The checks run in order, and the first that fails ends the call with its own message: no
    /// free march, then no marketplace. A null ally is ignored silently, but only after the top
    /// menu has been restored.
    /// </summary>
    public static void SendResources(AllianceMember? ally)
    {
        if (MarchManager.NrOfAvailableMarchesLeft < 1)
        {
            Manager.ShowNoMarchLeft();
            return;
        }
        Manager.uiScripts.uiKingdomViewTopMenu.RestoreInterface();
        if (!Game.Instance.hasMarketplaceBuilding)
            UINotification.Instance.ShowFailure("NoTradeHouseMessage", "NoTradeHouseTitle");
        else if (ally != null)
            Manager.uiScripts.uiSendResources.SetMarch(ally);
    }

    public static void Reinforce(MarchTarget target) =>
        Manager.uiModals.reinforceStatusModal.ShowReinforceModal(target.Position);

    public static void Message(MapCacheResource? record)
    {
        if (record is not CastleCacheResource castle)
            return;
        Manager.ComposeMessage(new DestinationUser(castle));
        // Afterwards, because opening a window forgets it.
        Manager.ExecuteAfterHideAll = GameManager.QueueAction.OpenTilePopup;
    }

    public static void Invite(CastleCacheResource? castle)
    {
        if (castle != null)
            Manager.AllianceMemberActions("invite", castle.OwnerID);
    }

    public static void Share(MapCacheResource? record)
    {
        if (record != null)
            Manager.CopyCoordinates(record.GridPosition);
    }
}
