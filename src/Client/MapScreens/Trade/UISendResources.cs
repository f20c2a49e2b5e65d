/*
 * Lets the player choose amounts for a caravan, keeps the load within the marketplace's capacity
 * and sends it off. SetMarch names the ally and opens the window, and ShowTerms works out tax,
 * destination and duration, which StartMarch later reads from resourceSendDetails. A selector
 * reports a change by the player to UpdateResources, which trims the other rows if needed and
 * redraws the totals. Amounts set by the window itself go through Show or FollowStock, which do
 * not report back, so no loop arises.
 */
namespace tovo.MapScreens;

/// <summary>Loads a caravan for an ally.</summary>
public sealed partial class UISendResources : View
{
    private const int LowestRankToSeeCoordinates = 3;

    private readonly ResourceSendDetails resourceSendDetails = new();
    private AllianceMember m_AllianceMember = new();

    /// <summary>
    /// Rounded down, so the fraction is in the ally's favour: at 10 percent, 19 pay 1 and 18
    /// arrive.
    /// </summary>
    public int totalResourcesTax => (int)MathF.Floor(Tax / 100 * totalResources);

    private static float Tax => Game.Instance.MarketplaceTax;
    private int totalResources => resourceSelectors.Sum(row => row.currentSliderValue);

    /// <summary>What arrives, and counts against the capacity.</summary>
    private int totalLoadSelected => totalResources - totalResourcesTax;

    /// <summary>The largest total that fits the marketplace's capacity after tax.</summary>
    public static int GetMaxResources() => (int)MathF.Floor(Game.Instance.MarketplaceCapacity * 100f / (100 - Tax));

    /// <summary>Takes an excess evenly from the amounts; what does not divide comes from the later ones.</summary>
    public static void HandleOverflow(int[] amounts, int diff)
    {
        // Amounts of 10, 50, 0 and 30 with an excess of 35 have three givers and a share of 11.
        // They give 10, 11 and 11, which leaves 3. The second and last rows then give 1 each, and
        // the last gives the final 1, ending at 0, 38, 0 and 17.
        var giving = Enumerable.Range(0, amounts.Length).Where(row => amounts[row] > 0).ToList();
        while (diff > 0 && giving.Count > 0)
        {
            var share = diff / giving.Count;
            foreach (var row in giving)
            {
                var given = Math.Min(share, amounts[row]);
                (amounts[row], diff) = (amounts[row] - given, diff - given);
            }
            // Emptied rows drop out. Keeping no more rows than there are units left makes the next
            // share at least 1, without which the loop would never end.
            giving = [.. giving.Where(row => amounts[row] > 0).TakeLast(diff)];
        }
    }

    public void SetMarch(AllianceMember allianceMember)
    {
        // Set before the window is shown, since ShowTerms reads the ally from this field.
        m_AllianceMember = allianceMember;
        UIWindow.Show(Node);
        ShowTerms();
    }

    /// <param name="slider">The row that has changed.</param>
    public void UpdateResources(UIResourceSelector slider)
    {
        if (totalLoadSelected > Game.Instance.MarketplaceCapacity)
            CheckOverflow(slider);
        UpdateDisplay();
    }

    /// <summary>Takes the excess from the other rows.</summary>
    public void CheckOverflow(UIResourceSelector slider)
    {
        // The row just changed keeps its amount and the others make room for it.
        var others = resourceSelectors.FindAll(row => row != slider);
        int[] amounts = [.. others.Select(row => row.currentSliderValue)];
        // Both figures are before tax. With a capacity of 900 and a tax of 10 percent the limit is
        // 1000, so a total of 1200 has to lose 200.
        HandleOverflow(amounts, totalResources - GetMaxResources());
        foreach (var (row, amount) in others.Zip(amounts))
            row.Show(amount);
    }

    public void UpdateDisplay()
    {
        taxValue.Text = totalResourcesTax == 0 ? "0" : $"-{Utils.FormatNumber(totalResourcesTax)}";
        resourceLoad.Show(totalLoadSelected, Game.Instance.MarketplaceCapacity);
        // An empty caravan cannot be sent.
        startMarchButton.Interactable = totalResources != 0;
    }

    public void StartMarch()
    {
        if (MarchManager.NrOfAvailableMarchesLeft < 1)
        {
            GameManager.Instance.ShowNoMarchLeft();
            return;
        }
        var details = resourceSendDetails;
        // A new object for each try, or a resource since set back to 0 would remain from the one
        // before.
        details.resourcesJson = [];
        foreach (var row in resourceSelectors.Where(row => row.currentSliderValue != 0))
            details.resourcesJson[$"{row.resourceType}"] = row.currentSliderValue;
        // The destination and duration are those of the last ShowTerms, not worked out anew here.
        GameManager.Instance.StartTradeMarch(
            details.finishCoordinates,
            details.marchDuration,
            details.resourcesJson,
            leave: () => UIWindow.ShowClean(null)
        );
    }

    protected override void OnEnabled()
    {
        // Opening starts from an empty caravan, whatever was chosen the last time.
        resourceSelectors.ForEach(row => row.Show(0));
        KeepUpToDate(ShowTerms);
        UpdateResourcesDisplay();
        Repeat(UpdateResourcesDisplay, 1, 1);
    }

    protected override void OnDisabled() => CancelInvoke();

    private static string DescribeDestination(AllianceMember member)
    {
        // Members below this rank see the ally's name without the coordinates.
        if (Game.Instance.User.AllianceRank < LowestRankToSeeCoordinates)
            return Localization.Fact("SendingResourceTo", $"[fff4b8]{member.Name}[-]");
        var kingdom = KingdomsHandler.GetDisplayKingdomId(member.RealK);
        var place = Localization.IsRightToLeft
            ? $"{member.DisplayY} :Y  {member.DisplayX} :X  {kingdom} :F]  {member.Name} ]"
            : $"{member.Name} [F:{kingdom}  X:{member.DisplayX}  Y:{member.DisplayY}]";
        return Localization.Fact("SendingResourceTo", $"[fff4b8]{place}[-]");
    }

    /// <summary>The tax, the capacity and the way there change with the marketplace, boosts and either castle's place.</summary>
    private void ShowTerms()
    {
        var (game, details, ally) = (Game.Instance, resourceSendDetails, m_AllianceMember);
        var rate = $"[ff4e1a]{Utils.WithPercent(Utils.FormatNumberDecimal(Tax, 1))}[-]";
        taxRate.Text = $"[fff4b8]{Localization.Fact("TotalTax", rate)}[-]";
        destinationInfo.Text = DescribeDestination(ally);
        details.startCoordinates = game.User.GridPosition;
        details.finishCoordinates = KingdomsHandler.GetGridPositionFromRealKingdom(
            ally.DisplayX,
            ally.DisplayY,
            ally.RealK
        );
        var speed = game.Bonuses.GetMarchRealSpeed(game.TradeMarchBaseSpeed, includeHero: true, March.Type.Trade);
        details.marchDuration = March.GetMarchTotalTimePreview(
            details.startCoordinates,
            details.finishCoordinates,
            speed
        );
        duration.Text = Localization.Fact("TimeScouting", Utils.FormatTime(details.marchDuration));
        // Amounts are first cut to what stock and capacity now allow. The rows do not report this,
        // so UpdateDisplay has to follow to correct the totals.
        resourceSelectors.ForEach(row => row.FollowStock());
        UpdateDisplay();
    }

    private void UpdateResourcesDisplay() => resourcesHeader.Refresh();
}
