/*
 * Decides whether the castle may move to a tile, asks the player to confirm, and picks the tile
 * that is finally requested. StartTeleport filters by kingdom and rally, ConfirmTeleport then
 * checks marches and looks for an item, and only a confirmed question leads through
 * SearchForEmptyTileAndDoTeleport to the GameManager, which talks to the server. Each failed check
 * ends in a popup, except a foreign tile in the arena, which is ignored.
 */
namespace tovo.Marches;

public static partial class MilitaryManager
{
    /// <summary>
    /// Measured in tiles in a straight line from the chosen one: a place 6 away is still tried,
    /// while 5 across and 5 up, about 7.07, is skipped.
    /// </summary>
    private const float LandingReach = 6;

    private static readonly Vector2[] Neighbours =
    [
        new(-1, 0),
        new(-1, -1),
        new(-1, 1),
        new(1, 0),
        new(1, -1),
        new(1, 1),
        new(0, -1),
        new(0, 1),
    ];

    /// <summary>Says why a castle that stands elsewhere cannot move to a kingdom.</summary>
    public const string KingdomOutOfReach = "CantTeleportToOtherKingdomsWithoutBeginnerTeleport";

    /// <summary>
    /// True as soon as one march or scout is missing from its full number, or an offensive rally
    /// involves the player. With 3 of 3 marches but 1 of 2 scouts at home it is true, and the
    /// teleport is refused.
    /// </summary>
    private static bool HasMarchesOut =>
        MarchManager.OffensiveRalliesInvolved >= 1
        || MarchManager.NrOfAvailableMarchesLeft != MarchManager.MyActiveMarchesCapacity
        || MarchManager.NrOfAvailableScouts != MarchManager.MyActiveScoutsCapacity;

    public static void StartTeleport(GameType teleportType, Vector2 position)
    {
        if (teleportType == GameType.BattleRoyale)
        {
            if (!IsAbroad(position))
                ConfirmTeleport(teleportType, position);
        }
        else if (!TeleportsReach(position))
            RefuseTeleport(KingdomOutOfReach);
        else if (Manager.UserIsRallyTarget())
            RefuseTeleport("CantTeleportIfRallyTargetText");
        else
            ConfirmTeleport(teleportType, position);
    }

    /// <summary>Whether the player may move to that tile's kingdom, with a teleport that he has or could buy.</summary>
    public static bool TeleportsReach(Vector2 position) =>
        !IsAbroad(position)
        || Game.Instance.Items.AreBeginnerTeleportsAvailable()
        || IsOpenToMe(KingdomsHandler.GetRealKingdomId(position));

    /// <summary>Under another kingdom's fog the tile may be taken, so the nearest free one stands in for it.</summary>
    public static void SearchForEmptyTileAndDoTeleport(ItemTeleport item, Vector2 position)
    {
        // A tile that is visible, or in the player's own kingdom, is used as chosen, and so is one
        // for which no world tile is found. If the search finds nothing, the chosen tile is sent
        // after all and the server decides.
        var isHidden =
            MapController.Instance.GetWorldTile(position) is { SameKingdomAsCurrentUser: false, IsVisible: false };
        Manager.StartTeleport(item, isHidden ? FindLanding(position) ?? position : position);
    }

    private static bool IsAbroad(Vector2 position) =>
        KingdomsHandler.GetRealKingdomId(position) != KingdomsHandler.GetRealKingdomId(Me.GridPosition);

    /// <summary>Whether he comes home there, or wages war.</summary>
    private static bool IsOpenToMe(int kingdom)
    {
        // His own or original kingdom is open at all times. Another one is open only while a
        // running KvK that includes this home is in its kill event, and then only if it is one of
        // the two kingdoms of that KvK.
        var home = Me.MyOrOriginalRealKingdom;
        var war = Game
            .Instance.GameEvents.OfType<KvKGameEvent>()
            .FirstOrDefault(kvk =>
                kvk.IsRunningAt(Game.Instance.CurrentUtcTime) && (kvk.MyKingdom == home || kvk.OtherKingdom == home)
            );
        return kingdom == home
            || (war?.IsKillEvent() == true && (kingdom == war.MyKingdom || kingdom == war.OtherKingdom));
    }

    private static void RefuseTeleport(string term, string subtitleTerm = "") =>
        UIGeneralModal.InformTerms("Teleport", term, subtitleTerm);

    private static void ConfirmTeleport(GameType teleportType, Vector2 position)
    {
        // Marches are checked before the item, so a player who lacks both hears about the marches
        // first.
        if (HasMarchesOut)
            RefuseTeleport("ActiveMarchesTeleportPopUp");
        else if (Game.Instance.Items.GetTeleportItem(teleportType) is { } item)
            UIGeneralModalWithConfirmation.Ask(
                Localization.Get("Teleport"),
                QuestionOf(item, position),
                () => SearchForEmptyTileAndDoTeleport(item, position),
                replacing: true
            );
        else
            RefuseTeleport(
                IsMainGame ? "YouDoNotHaveATeleportItem" : "TeleportArenaErrorPopupText",
                "ActionNotCompleted"
            );
    }

    private static string QuestionOf(ItemTeleport item, Vector2 position)
    {
        var (question, kingdom) = (
            Localization.Get("AreYouSureTeleportPopUp").Replace("{ITEM_NAME}", item.GetTitle()),
            KingdomsHandler.GetRealKingdomId(position)
        );
        // At most one of the two warnings about kingdoms is added: a foreign kingdom that is not
        // home warns of the war's end or of settling there, while a return home from abroad warns
        // alliance members about wonders. The guests' line is independent and may follow either.
        if (IsAbroad(position) && kingdom != Me.MyOrOriginalRealKingdom)
            question += "\n" + Localization.Get(IsOpenToMe(kingdom) ? "TeleportEndsWithWar" : "TeleportSettlesAbroad");
        else if (IsAbroad(position) && Me.IsInAlliance)
            question += "\n" + Localization.Get("TeleportLosesWonders");
        if (UseItemConditions.HasGuests)
            question += "\n" + Localization.Get("TeleportSendsGuestsHome");
        return question;
    }

    private static Vector2? FindLanding(Vector2 start)
    {
        List<Vector2> candidates = [start];
        // The list grows while it is walked, which makes this a breadth-first search: the start,
        // then its neighbours, then theirs. Places come up by number of steps, so a diagonal
        // neighbour may win over a straight one.
        for (var i = 0; i < candidates.Count; i++)
        {
            var place = candidates[i];
            // Skipped places add no neighbours either, and this is what ends the search.
            if (Vector2.Distance(place, start) > LandingReach)
                continue;
            // Free means that the map cache holds nothing there and that a world tile exists.
            if (
                CellSubscriptionManager.Instance.GetMapCacheResourceForPosition(place) == null
                && MapController.Instance.GetWorldTile(place) is { } tile
            )
                return tile.GetGridPosition;
            // Except leaves out whatever is already listed, so no place is examined twice.
            candidates.AddRange([
                .. Neighbours.Where(step => StaysInside(place, step)).Select(step => place + step).Except(candidates),
            ]);
        }
        return null;
    }

    /// <summary>
    /// Checked in the kingdom's own coordinates, so the search cannot cross into the next kingdom.
    /// From X = 1 a step of -1 gives 0 and is rejected, as is a step onto KingdomWidth itself.
    /// </summary>
    private static bool StaysInside(Vector2 place, Vector2 step) =>
        KingdomsHandler.GetDisplayGridPosition(place) + step
            is { X: >= 1 and < KingdomsHandler.KingdomWidth, Y: >= 1 and < KingdomsHandler.KingdomHeight };
}
