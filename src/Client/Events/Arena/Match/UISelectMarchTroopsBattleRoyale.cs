/*
 * Adapts the general troop selection to the arena by supplying the arena's troops, march size,
 * speed and load. Callers enter through ShowASelectMarchTroops, which stores the target and march
 * type and then opens the window. OnEnabled reads these values to set up the lord selector, the
 * start button and the troop list.
 */
namespace tovo.Events;

/// <summary>Chooses the troops of a march in the arena.</summary>
public sealed class UISelectMarchTroopsBattleRoyale : TroopSelectionWindow
{
    private MarchTarget _target;

    /// <summary>
    /// The same troop definitions and counts at home underlie the load shown on a loot tile.
    /// </summary>
    protected override IEnumerable<Troop> Definitions => GameManager.Instance.arenaTroops;
    protected override JsonNode? TroopsAtHome => Game.Instance.UserArenaTroops;
    /// <summary>
    /// Computed at each reading, so it follows the choice to send the lord or not. Speed and load
    /// do the same.
    /// </summary>
    protected override float MarchSize =>
        Game.Instance.Bonuses.GetArenaRealMarchSize((uint)ArenaHelper.Instance.ArenaMarchCapacity, TakesLord);

    /// <param name="selectedMarchType">None goes by what stands at the target.</param>
    /// <param name="maxTargetMarchSize">0 for no cap.</param>
    public void ShowASelectMarchTroops(March.Type selectedMarchType, MarchTarget target, uint maxTargetMarchSize)
    {
        (_target, maxMarchSizeTarget) = (target, maxTargetMarchSize);
        // The arena knows no allies.
        marchType =
            selectedMarchType != March.Type.None ? selectedMarchType
            : target.Record is GatherPointCacheResource ? March.Type.Gather
            : March.Type.Attack;
        // Comes last, because OnEnabled depends on the march type set above.
        UIWindow.Show(GameManager.Instance.uiWindows.marchTroolSelectorBattleRoyale);
    }

    public void ListTroops() => ListRows(_ => 0);

    protected override Node Build() => Page(Theme.Title("SelectTroopsTitle"), bars: []);

    protected override void OnEnabled()
    {
        // The lord can be chosen only for gathering and attacking.
        lordSelector.SetActive(marchType is March.Type.Gather or March.Type.Attack);
        startMarchButton.Caption().Term = MarchKind.Of(marchType).Start;
        ListTroops();
        KeepUpToDate(RefreshTroops);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        lordSelector.SetActive(false);
    }

    protected override Vector2 GetFinishCoordinates() => _target.Position;

    protected override float RealSpeed(float slowest) =>
        Game.Instance.Bonuses.GetArenaMarchRealSpeed(slowest, TakesLord, marchType);

    protected override int ShownLoad(int rawLoad) => Game.Instance.Bonuses.GetArenaRealTroopLoad(rawLoad, TakesLord);
}
