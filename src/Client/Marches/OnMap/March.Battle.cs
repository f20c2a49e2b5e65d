/*
 * Ties a march to the collision helper it fights. OnEnterBattle stores that target and registers
 * with it, and ChaseBattleSlot steers to the slot the target offers while the battle lasts.
 * OnLeaveBattle drops the target and either destroys the march or leaves it idle. FindTarget
 * prefers BattleTarget to the finish tile, so the path follows the fight.
 */
namespace tovo.Marches;

public sealed partial class March
{
    private bool hasMovedInBattle;

    public MapObjectCollisionHelper? BattleTarget { get; private set; }

    /// <summary>It has broken off its fight.</summary>
    public bool IsRetreating { get; set; }

    public void OnEnterBattle(MapObjectCollisionHelper? battleTarget)
    {
        // BattleTarget is filled before registering, so a call that comes back through the
        // register event skips this block, and a second target does not replace the first.
        if (BattleTarget == null && battleTarget != null)
        {
            (MarchState, BattleTarget) = (State.Battle, battleTarget);
            battleTarget.RegisterCollisionObject(CollisionHelper);
        }
        ShowUI(true);
    }

    /// <summary>A rally breaks up, and an army that has fought for a wonder or a field moves in; the others wait.</summary>
    public void OnLeaveBattle()
    {
        BattleTarget = null;
        var movesIn =
            MarchType == Type.Attack && !IsRetreating && TargetRecord is WonderCacheResource or GatheringCacheResource;
        if (MarchType == Type.Rally || movesIn)
            DestroyMarch();
        else
        {
            MarchState = State.Idle;
            ShowUI(true);
        }
    }

    public void SetAtPosition(Vector3 pos)
    {
        if (Helper.segments.Count == 0)
            m_MarchDetails.safeEndPosition = pos;
        else
            Helper.AddTargetInPath(pos, Helper.CrtTime);
        SetLastPosition(pos);
    }

    private void ChaseBattleSlot(float dt)
    {
        // A target whose slots are all taken has no place to offer.
        if (MarchState != State.Battle || BattleTarget?.HasRegisteredObject(CollisionHelper) != true)
            return;
        var slot = BattleTarget.GetTargetSafePositon(CollisionHelper);
        // A gap shorter than one frame's step counts as arrived: at 2 units a second and a dt of
        // 0.05, anything under 0.1.
        if (Vector3.Distance(Helper.TargetPosition, slot) >= marchBattleSpeed * dt)
        {
            Helper.UpdateEndPosition(slot, Helper.CrtTime + Vector3.Distance(_crtPos, slot) / marchBattleSpeed);
            Helper.AddTargetInPath(_crtPos, Helper.CrtTime);
            needsPathfinding = hasMovedInBattle = true;
        }
        else if (hasMovedInBattle)
        {
            // Runs once after a chase, when the march has settled, because the flag is cleared
            // right after it.
            CollisionHelper.CheckRegisteredObjectsDirection(BattleTarget);
            hasMovedInBattle = false;
        }
    }
}
