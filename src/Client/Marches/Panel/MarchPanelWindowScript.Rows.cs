namespace tovo.UI;

// Keeps one row for each thing that is out.
public sealed partial class MarchPanelWindowScript
{
    private static IEnumerable<Rally> OwnRallies => Game.Instance.Rallies.Values.Where(rally => rally.CountsAsMarch);

    public static IEnumerable<object> AllThatIsOut =>
        [
            .. Manager.PlayerMarchesInfo,
            .. Manager.PlayerGatheringsInfo,
            .. Manager.PlayerArmiesInfo,
            .. Game.Instance.ActiveReinforcements.Values,
            .. OwnRallies,
        ];

    private int FreeSlots =>
        IsStartMarchScoutExplore ? MarchManager.NrOfAvailableScouts : MarchManager.NrOfAvailableMarchesLeft;

    /// <summary>Records are replaced as they change, so rows know theirs by kind and id.</summary>
    private static object? KeyOf(object? rss) =>
        rss switch
        {
            PlayerMarchCacheResource march => ("march", march.MarchID),
            PlayerGatheringCacheResource gathering => ("gathering", gathering.gatheringId),
            PlayerArmyCacheResource army => ("army", army.ID),
            Rally rally => ("rally", rally.ID),
            ActiveReinforcement reinforcement => reinforcement.ID,
            _ => null,
        };

    private static bool HasOwnMarch(March.Type type, RallyParty? to) =>
        Manager.PlayerMarchesInfo.Any(march => march.MarchType == type && march.CoordFinish == to?.Coordinates);

    private MarchPanelItem? RowOf(object? rss) => marchesList.Find(row => Equals(KeyOf(row.attachedRss), KeyOf(rss)));

    private void AddOrUpdateRows()
    {
        if (StartMarchStateEnabled && FreeSlots > 0)
            OfferNewMarch();
        AddOwnMarches(scouts: IsStartMarchScoutExplore);
        foreach (
            var standing in (object[])
                [
                    .. Manager.PlayerGatheringsInfo,
                    .. Manager.PlayerArmiesInfo,
                    .. Game.Instance.ActiveReinforcements.Values,
                ]
        )
            AddOrUpdate(standing, itemsRoot);

        // Until the troops have reached the rally, their march stands for it.
        foreach (
            var rally in OwnRallies.Where(rally =>
                RowOf(rally) != null || !HasOwnMarch(March.Type.RallyJoin, rally.Owner)
            )
        )
            AddOrUpdate(rally, itemsRoot);
        AddOwnMarches(scouts: !IsStartMarchScoutExplore);
    }

    private void OfferNewMarch()
    {
        if (RowOf(null) is not { } row)
            marchesList.Insert(0, row = NewRow(null, IsStartMarchScoutExplore ? scoutItemsRoot : itemsRoot));
        row.Node.SiblingIndex = 0;
        row.Show();
    }

    private void AddOwnMarches(bool scouts)
    {
        foreach (var march in Manager.PlayerMarchesInfo.Where(march => march.IsScoutTypeMarch == scouts))
        {
            if (march.MarchType != March.Type.Rally)
                AddOrUpdate(march, scouts ? scoutItemsRoot : itemsRoot);
            else
                foreach (var rally in OwnRallies.Where(rally => !HasOwnMarch(March.Type.Rally, rally.Target)))
                    AddOrUpdate(rally, itemsRoot);
        }
    }

    private void AddOrUpdate(object rss, Node parent)
    {
        if (RowOf(rss) is { } row)
            row.Init(rss);
        else
            marchesList.Add(NewRow(rss, parent));
    }

    private MarchPanelItem NewRow(object? rss, Node parent)
    {
        var row = Node.With<MarchPanelItem>().Hidden().In(parent);
        row.Init(rss);
        if (open)
            row.Show();
        return row;
    }

    private void RemoveStaleRows()
    {
        var current = AllThatIsOut.Select(KeyOf).ToHashSet();
        if (StartMarchStateEnabled && FreeSlots != 0)
            current.Add(null);
        foreach (var row in marchesList.FindAll(row => !current.Contains(KeyOf(row.attachedRss))))
        {
            if (marchPopup.SelectedItem == row)
                marchPopup.Hide();
            marchesList.Remove(row);
            row.Node.DetachAndDestroy();
        }
    }
}
