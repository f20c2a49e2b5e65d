/*
 * Matches the rows in marchesList to the marches, gatherings, armies, reinforcements and rallies
 * that are out, by the keys from OwnMarches.KeyOf. AddOrUpdateRows runs first, refreshing rows
 * whose key is known and creating the others; RemoveStaleRows then deals with rows whose key is
 * gone. In the create-march mode, one more row with a null attachedRss offers a new march, and
 * stale rows are dimmed instead of removed. Scouts and the rest stand under separate parents but
 * share the one list.
 */
namespace tovo.UI;

// Keeps one row for each thing that is out.
public sealed partial class MarchPanelWindowScript
{
    private const float OverAlpha = 0.3f;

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

    /// <summary>
    /// A null party gives false, as no coordinates equal null.
    /// </summary>
    private static bool HasOwnMarch(March.Type type, RallyParty? to) =>
        Manager.PlayerMarchesInfo.Any(march => march.MarchType == type && march.CoordFinish == to?.Coordinates);

    /// <summary>
    /// Compares keys and not objects, so a row is found again when its data comes as a new
    /// instance. Null finds the new-march row.
    /// </summary>
    private MarchPanelItem? RowOf(object? rss) =>
        marchesList.Find(row => Equals(OwnMarches.KeyOf(row.attachedRss), OwnMarches.KeyOf(rss)));

    private void AddOrUpdateRows()
    {
        if (StartMarchStateEnabled && FreeSlots > 0)
            OfferNewMarch();
        // The kind that the mode is for joins marchesList first; the list's order is the order in
        // which IFold shows the rows.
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
        var place = IsStartMarchScoutExplore ? scoutItemsRoot : itemsRoot;
        // The offer may have been dimmed when the slots ran out, so it is brightened again.
        if (RowOf(null) is { } offer)
            Brighten(offer, true).Show();
        else if (StaleRows().Find(row => row.Node.Parent == place) is { } cameHome)
        {
            // It has made room for a new one where it stood, and the others stay in their places.
            HidePopupOf(cameHome);
            Brighten(cameHome, true).Init(null);
        }
        else
        {
            // First in the list as well as on screen, so FirstChoice finds the offer before any
            // other row.
            marchesList.Insert(0, offer = NewRow(null, place));
            offer.Node.SiblingIndex = 0;
            offer.Show();
        }
    }

    private void AddOwnMarches(bool scouts)
    {
        foreach (var march in Manager.PlayerMarchesInfo.Where(march => march.IsScoutTypeMarch == scouts))
        {
            // A march of type Rally gets no row of its own here; the inner loop looks for rallies
            // to show.
            if (march.MarchType != March.Type.Rally)
                AddOrUpdate(march, scouts ? scoutItemsRoot : itemsRoot);
            else
                foreach (var rally in OwnRallies.Where(rally => !HasOwnMarch(March.Type.Rally, rally.Target)))
                    AddOrUpdate(rally, itemsRoot);
        }
    }

    private void AddOrUpdate(object rss, Node parent)
    {
        // A row dimmed earlier lights up again if its key is back, and takes the newest data.
        if (RowOf(rss) is { } row)
            Brighten(row, true).Init(rss);
        else
            marchesList.Add(NewRow(rss, parent));
    }

    /// <summary>
    /// Leaves adding to marchesList to the caller, which chooses the place. While the strip
    /// unfolds, open is still false, so a new row stays hidden until IFold's last pass shows it.
    /// </summary>
    private MarchPanelItem NewRow(object? rss, Node parent)
    {
        var row = Node.With<MarchPanelItem>().Hidden().In(parent);
        row.Init(rss);
        if (open)
            row.Show();
        return row;
    }

    private List<MarchPanelItem> StaleRows()
    {
        var current = AllThatIsOut.Select(OwnMarches.KeyOf).ToHashSet();
        // The null key stands for the offer, which is stale outside the mode or when no slot is
        // free.
        if (StartMarchStateEnabled && FreeSlots != 0)
            current.Add(null);
        return marchesList.FindAll(row => !current.Contains(OwnMarches.KeyOf(row.attachedRss)));
    }

    private void RemoveStaleRows()
    {
        // StaleRows returns a list of its own, so removing from marchesList inside the loop
        // doesn't disturb it.
        foreach (var row in StaleRows())
        {
            HidePopupOf(row);
            if (StartMarchStateEnabled)
            {
                // The player is choosing among the others, so they stay where they are.
                Brighten(row, false);
                continue;
            }
            marchesList.Remove(row);
            // Detaching takes the row out of ChildCount, which FitToRows reads next.
            row.Node.DetachAndDestroy();
        }
    }

    private void HidePopupOf(MarchPanelItem row)
    {
        if (marchPopup.SelectedItem == row)
            marchPopup.Hide();
    }

    /// <summary>A row that is over fades, and keeps presses from what lies behind it.</summary>
    private static MarchPanelItem Brighten(MarchPanelItem row, bool isOut)
    {
        row.Opacity(isOut ? 1 : OverAlpha).Node.Require<Panel>().Interactable = isOut;
        return row;
    }
}
