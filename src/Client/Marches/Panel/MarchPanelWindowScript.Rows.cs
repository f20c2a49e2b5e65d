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

    private static bool HasOwnMarch(March.Type type, RallyParty? to) =>
        Manager.PlayerMarchesInfo.Any(march => march.MarchType == type && march.CoordFinish == to?.Coordinates);

    private MarchPanelItem? RowOf(object? rss) =>
        marchesList.Find(row => Equals(OwnMarches.KeyOf(row.attachedRss), OwnMarches.KeyOf(rss)));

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
            row.Opacity(1).Init(rss);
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
        var current = AllThatIsOut.Select(OwnMarches.KeyOf).ToHashSet();
        if (StartMarchStateEnabled && FreeSlots != 0)
            current.Add(null);
        foreach (var row in marchesList.FindAll(row => !current.Contains(OwnMarches.KeyOf(row.attachedRss))))
        {
            if (marchPopup.SelectedItem == row)
                marchPopup.Hide();
            if (StartMarchStateEnabled)
            {
                // The player is choosing among the others, so they stay where they are.
                row.Opacity(0);
                continue;
            }
            marchesList.Remove(row);
            row.Node.DetachAndDestroy();
        }
    }
}
