/*
 * Carries one fight from its first report to its result. Refresh merges a report and raises
 * NeedsUpdate; the next DoUpdate looks up both sides, engages them, sets a stage if none is alive,
 * and handles the round. Once the result is known, it is shown, the sides are parted and DoUpdate
 * returns true.
 */
using static tovo.Map.MapBattleCacheResource;
using static tovo.Map.MapBattleCacheResource.BattleParticipant;

namespace tovo.Map;

public sealed partial class MapBattleManager
{
    /// <summary>One fight: its merged reports, and the two objects that act it out.</summary>
    public sealed class MapBattle(MapBattleCacheResource record)
    {
        /// <summary>
        /// The scene as it was when both sides last stood on the map with a Fighter. The result is
        /// drawn from it, since a side may be gone when the end is reported.
        /// </summary>
        private FightScene? lastSeen;
        /// <summary>
        /// The stage destroys its own node after the fight or when disabled, so this may refer to a
        /// dead one; hence the IsAlive check before a new one is set.
        /// </summary>
        private FightStage? _stage;

        public MapBattleCacheResource CacheRss { get; } = record;
        public ulong ID => CacheRss.ID;
        public MapObjectCollisionHelper? Attacker { get; private set; }
        public MapObjectCollisionHelper? Defender { get; private set; }
        /// <summary>
        /// Starts true so that the first DoUpdate handles the report with which the fight was made.
        /// </summary>
        public bool NeedsUpdate { get; private set; } = true;

        /// <summary>Whether it may put a march on the map for a side that is not there.</summary>
        public bool CanCreateMarches { get; set; }

        /// <summary>
        /// Type and id must both match, since different kinds of record can share an id.
        /// </summary>
        public BattleParticipant? GetParticipant(ParticipantType type, ulong id) =>
            Is(CacheRss.Attacker, type, id) ? CacheRss.Attacker
            : Is(CacheRss.Defender, type, id) ? CacheRss.Defender
            : null;

        public void Refresh(MapBattleCacheResource report)
        {
            CacheRss.UpdateCacheResource(report);
            NeedsUpdate = true;
        }

        /// <summary>Has the two sides let go of each other.</summary>
        internal void Part()
        {
            // Comes before the check for missing sides, so that the ground is cleared even when
            // one of them has left the map.
            _stage?.IsOver = true;
            if (Attacker == null || Defender == null)
                return;
            // Undone in both directions, as Engage registered each side with the other.
            Attacker.UnRegisterCollisionObject(Defender, callEvent: true);
            Defender.UnRegisterCollisionObject(Attacker, callEvent: true);
        }

        /// <summary>True when the fight is over.</summary>
        internal bool DoUpdate()
        {
            // Copied and cleared before the work. While a march is still to be created the search
            // runs without news too, but Process needs news, or a round's losses would be shown
            // again on each update.
            var hasNews = NeedsUpdate;
            NeedsUpdate = false;
            if (hasNews || (CanCreateMarches && (Attacker == null || Defender == null)))
                SearchForBattleParticipants();
            return hasNews && Process();
        }

        private static bool Is(BattleParticipant? side, ParticipantType type, ulong id) =>
            side != null && side.Type == type && side.MapObjectId == id;

        // Asked anew every time: by now a pooled object may stand for something else.
        private static MapObjectCollisionHelper? Find(BattleParticipant? side) =>
            side?.GetMapObject() is { Node.ActiveInHierarchy: true } shown ? shown : null;

        private static void Engage(MapObjectCollisionHelper side, MapObjectCollisionHelper opponent)
        {
            // The search runs with every report, so a side that is already registered must be
            // skipped.
            if (!side.HasRegisteredObject(opponent))
                side.RegisterCollisionObject(opponent);
        }

        /// <summary>Stands a march for the side in the target's free slot that is nearest to facing its home.</summary>
        private static MapObjectCollisionHelper? TryCreateMarch(BattleParticipant? part, BattleParticipant? target)
        {
            // Only a march against something that is not a march can be placed, because the slots
            // belong to the target's tile. Two armies, or a missing side, give null.
            if (part is not { IsMarchObject: true } || target is not { IsMarchObject: false })
                return null;
            if (TileOf(target) is not { CollisionHelper: var slots } tile)
                return null;
            var start = MapHelper.GetGridPosition(part.OriginCellId);
            // An origin of 0 is unknown, so the direction is then simply 0 and not taken from a
            // cell.
            var facing = part.OriginCellId == 0 ? 0 : slots.SlotFacing(GridHelperClass.Instance.GridToWorld(start));
            // A rally stays a rally whatever it attacks, so it is asked first: a rally on a
            // monster gives Rally, an army on one gives AttackMonster.
            var type =
                part.Type == ParticipantType.RALLY ? March.Type.Rally
                : target.Type == ParticipantType.MONSTER ? March.Type.AttackMonster
                : March.Type.Attack;
            var march = MarchManager.Instance.AddMarchInBattle(part, start, tile.GetGridPosition, type);
            // The march must exist by now, since its own radius goes into the position in the
            // slot.
            march.SetAtPosition(
                slots.GetTargetSafePositon(slots.GetClosestFreeDir(facing), march.CollisionHelper.Radius)
            );
            march.UpdateMarch(0);
            return march.CollisionHelper;
        }

        // Different kinds of record can share an id, so the tile on which the side itself stands comes first.
        private static WorldTile? TileOf(BattleParticipant side) =>
            side.GetMapObject()?.Get<WorldTile>() ?? MapController.Instance.GetWorldTileByID(side.MapObjectId);

        private void SearchForBattleParticipants()
        {
            (Attacker, Defender) = (Find(CacheRss.Attacker), Find(CacheRss.Defender));
            if (CanCreateMarches)
            {
                Attacker ??= TryCreateMarch(CacheRss.Attacker, CacheRss.Defender);
                Defender ??= TryCreateMarch(CacheRss.Defender, CacheRss.Attacker);
                // Stays true while a side is missing, so that the next update tries again, and
                // drops for good once both are there, unless it is set from outside.
                CanCreateMarches = Attacker == null || Defender == null;
            }
            // The sides are looked up even when the result is in, because Process needs them for
            // the last round; but a decided fight must not engage them again or get a new stage.
            if (Attacker == null || Defender == null || CacheRss.Result != ResultType.NONE)
                return;
            Engage(Attacker, Defender);
            Engage(Defender, Attacker);
            // A living stage is kept from round to round; a new one would send the groups to their
            // places again.
            if (!_stage.IsAlive())
                SetStage(Attacker, Defender);
        }

        private void SetStage(MapObjectCollisionHelper attacker, MapObjectCollisionHelper defender)
        {
            _stage = FightStage.Set(attacker, defender);
            // The camera follows only fights in which the player is a side.
            if (FightEnd.IsPlayer(CacheRss.Attacker) || FightEnd.IsPlayer(CacheRss.Defender))
                FightCamera.Instance.Watch(
                    _stage,
                    FightStage.SubjectOf(defender),
                    atWall: defender.Fighter is { IsOnFoot: false }
                );
        }

        private bool Process()
        {
            if (Attacker != null && Defender != null)
            {
                // If either has no Fighter, the scene from an earlier round is kept.
                if (Attacker.Fighter is { } attacker && Defender.Fighter is { } defender)
                    lastSeen = FightScene.Of(attacker, defender, FightStage.SubjectOf(Defender));
                CacheRss.Attacker?.ProcessRound(Attacker);
                CacheRss.Defender?.ProcessRound(Defender);
            }
            // Checked after the losses, so that the last round is still shown and counted.
            if (CacheRss.Result == ResultType.NONE)
                return false;
            ShowResult();
            Part();
            return true;
        }

        private void ShowResult()
        {
            // A retreat only marks the marches and announces no outcome. Any other result needs a
            // scene, so a fight whose sides were never seen together ends silently.
            if (CacheRss.Result == ResultType.RETREAT)
            {
                CacheRss.Attacker?.GetMapMarch()?.IsRetreating = true;
                CacheRss.Defender?.GetMapMarch()?.IsRetreating = true;
            }
            else if (lastSeen is { } scene)
                Instance.Announce(new FightEnd(CacheRss, scene));
        }
    }
}
