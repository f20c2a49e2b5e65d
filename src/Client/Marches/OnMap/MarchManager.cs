namespace tovo.Marches;

/// <summary>Keeps a moving march for each record that the subscribed cells show.</summary>
public sealed partial class MarchManager : Singleton<MarchManager>
{
    /// <summary>How many of a player's explorers the camera follows, ever.</summary>
    private const int centerOnExploreMarchCount = 2;
    private const string centerOnExploreMarchKeyFormat = "CenterExploreMarchesUser{0}";
    private const float tapOnMarchZoomValue = 95;

    /// <summary>
    /// One with fewer seconds left may have arrived by the server's clock, and be in a fight that only its target's cell
    /// lists.
    /// </summary>
    private const float SecondsBeforeItsEnd = 8;

    private readonly List<March> m_Marches = [];

    /// <summary>Set by a screen that is about to send an explorer.</summary>
    public static bool centerOnNextExploreMarch { get; set; }

    /// <summary>In the order of their appearance.</summary>
    public IReadOnlyList<March> Marches => m_Marches;

    /// <summary>The rows of a march's formation, and the figures in a full row.</summary>
    public static Vector2 GetMarchSize(March.Type type, TroopsData? troops)
    {
        if (troops == null || type.IsScouting())
            return Vector2.One;
        var figures = FiguresFor(type, troops.totalTroopsCount.Value);
        var columns = (int)MathF.Ceiling(MathF.Sqrt(figures));
        var rows = Math.Max(figures / columns, troops.troopsPerType.Count);
        return new Vector2(rows, Math.Min(columns, rows + 2));
    }

    /// <summary>Takes a record of the server's: a new march, a changed one, or the end of one.</summary>
    public void AddMarch(JsonNode? node)
    {
        var record = new MarchCacheResource(node);
        var shown = GetMarchById(record.ID);
        var isOver = record.InitialTimeLeft <= 0 && !record.ForceRemoveMapMarch;

        // A march that has merely arrived where it was going runs out on its own clock.
        if (isOver && (shown?.CacheResource is not { } held || held.CoordFinish == record.CoordFinish))
            return;
        // News of a march can still be on its way when the last cell that it passes is given up, or send it out of them all.
        if (record.InitialTimeLeft == 0 || !IsWatched(record))
            shown?.DestroyMarch();
        else if (shown == null)
            AddNewMarch(record);
        else if (record.TimeStamp != "" && record.TimeStamp != shown.CacheResource?.TimeStamp)
            shown.InitMarch(MapManager.Instance.MapParent, record);
    }

    /// <summary>
    /// Ends the marches through a cell that are neither under way nor fighting there. They ended while the cell was given up,
    /// but older news of them came after it was asked for again.
    /// </summary>
    public void ClearEndedMarches(JsonNode? underWay, JsonNode? fights, Vector2 cell)
    {
        var fighters = fights.Elements().Select(fight => fight.GetValue("attacker"));
        var ids = underWay.Elements().Concat(fighters).Select(march => march.ULong("id")).ToHashSet();
        foreach (var march in m_Marches)
            if (
                march.CacheResource is { } record
                && (march.TimeLeft > SecondsBeforeItsEnd || MapHelper.GridToCell(record.CoordFinish) == cell)
                && !ids.Contains(record.ID)
                && CellSubscriptionManager.LiesOnWay(cell, record.CoordInitMarch, record.CoordFinish)
            )
                march.DestroyMarch();
    }

    /// <summary>A march that has arrived already, for a side of a fight.</summary>
    public March AddMarchInBattle(
        MapBattleCacheResource.BattleParticipant part,
        Vector2 startPos,
        Vector2 targetPos,
        March.Type type
    )
    {
        var record = part.CreateMarchResource();
        (record.CoordInitMarch, record.CoordFinish, record.MarchType) = (startPos, targetPos, type);
        (record.RealTime, record.InitialTimeLeft) = (1, 0);
        return Spawn(record);
    }

    public March? GetMarchById(ulong ID)
    {
        foreach (var march in m_Marches)
            if (march.ID == ID)
                return march;
        return null;
    }

    public void DoUpdate(float dt)
    {
        for (var i = 0; i < m_Marches.Count; i++)
        {
            if (m_Marches[i].Node.Active)
                m_Marches[i].UpdateMarch(dt);
            else
                RemoveMarch(m_Marches[i--]);
        }
        PathfindingManager.Instance.IsDirty = false;
    }

    public void ClearMarches()
    {
        while (m_Marches is [var first, ..])
            RemoveMarch(first);
    }

    /// <summary>Removes the marches that pass no subscribed cell any more, since news of them would not come.</summary>
    public void CleanMarchesNotInView() =>
        m_Marches.FindAll(march => !IsWatched(march.CacheResource)).ForEach(RemoveMarch);

    public void OnMarchObjectClicked(March m, bool followMarch)
    {
        GameManager.Instance.LastSelectedMarch = m;
        m.SelectionMenuInstance?.FollowMarch = followMarch;
        if (MapController.HasInstance)
            MapController.Instance.ZoomCameraOut(tapOnMarchZoomValue);
    }

    /// <summary>The map stays where it is under an open screen, which may speak of a tile in view.</summary>
    public static bool MayFollow =>
        GameManager.Instance is { isKingdomViewActive: true, ScreenManager.IsInFront: false }
        && !UIModal.Instance.HasDisplayedModals;

    private static bool IsWatched(MarchCacheResource? record) =>
        record != null && CellSubscriptionManager.Instance.WatchesWay(record.CoordInitMarch, record.CoordFinish);

    private static int FiguresFor(March.Type type, int troops)
    {
        if (type != March.Type.Rally)
            return Math.Max(4, (int)MathF.Ceiling(MathF.Pow(Math.Max(troops, 2000), 0.48f) / 10));
        var counted = Math.Max(troops, 25000);
        var few = (int)MathF.Ceiling(MathF.Log(counted, 3) * 0.5f);
        return Math.Min(99, few + Math.Max(4, (int)MathF.Ceiling(MathF.Pow(counted, 0.4f) * 0.25f)));
    }

    private void AddNewMarch(MarchCacheResource record)
    {
        var march = Spawn(record);
        if (centerOnNextExploreMarch && record is { MarchType: March.Type.Explore, Owner: March.MarchOwner.User })
            StartRoutine(waitToCenterOnExploreMarchIEnum(march));
    }

    private March Spawn(MarchCacheResource record)
    {
        var march = MapObjectReferences.Instance._march.Spawn();
        m_Marches.Add(march);
        march.InitMarch(MapManager.Instance.MapParent, record);
        return march;
    }

    private void RemoveMarch(March march)
    {
        m_Marches.Remove(march);
        march.Repool();
        if (GameManager.HasInstance && GameManager.Instance.LastSelectedMarch == march)
            GameManager.Instance.LastSelectedMarch = null;
    }

    private IEnumerator waitToCenterOnExploreMarchIEnum(March march)
    {
        var key = string.Format(centerOnExploreMarchKeyFormat, Game.Instance.User.Id);
        var times = Preferences.GetInt(key);
        if (times >= centerOnExploreMarchCount)
            yield break;
        Preferences.SetInt(key, times + 1);
        Preferences.Save();

        // If it ends unseen, the pool may hand its object to somebody else's march.
        var id = march.ID;
        yield return Wait.Until(() => march.VisibleOnMap || march.ID != id);
        if (march.ID != id)
            yield break;
        centerOnNextExploreMarch = false;
        if (MayFollow)
            OnMarchObjectClicked(march, followMarch: true);
    }
}
