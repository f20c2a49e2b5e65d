namespace tovo.Troops;

/// <summary>The wounded troops, and how many of each kind are chosen for healing. It starts with none chosen.</summary>
public sealed class HealSelection(IEnumerable<Troop> troops, JsonNode? wounded)
{
    private const float NearlyFull = 0.9f;

    public sealed class Entry(Troop troop, uint wounded)
    {
        public Troop Troop => troop;
        public uint Wounded => wounded;
        public uint Selected { get; set; }
    }

    /// <summary>The kinds that have wounded, in the order of the definitions.</summary>
    public IReadOnlyList<Entry> Entries { get; } =
    [.. troops.Select(troop => new Entry(troop, troop.CountIn(wounded))).Where(entry => entry.Wounded > 0)];

    public uint TotalWounded => (uint)Entries.Sum(entry => entry.Wounded);
    public uint TotalSelected => (uint)Entries.Sum(entry => entry.Selected);

    public ResourceBill Cost =>
        Entries.Aggregate(new ResourceBill(), (sum, entry) => sum + entry.Troop.HealCost * entry.Selected);

    /// <summary>What one of each kind costs, which tells the resources that any selection may need.</summary>
    public ResourceBill UnitCosts => Entries.Aggregate(new ResourceBill(), (sum, entry) => sum + entry.Troop.HealCost);

    /// <summary>With each kind's time cut to whole seconds, as the server counts it.</summary>
    public int Seconds => Entries.Sum(entry => (int)(entry.Troop.TimeNeededToHeal * entry.Selected));

    /// <summary>The gold that heals them at once.</summary>
    public int GoldCost => Seconds == 0 ? 0 : Game.Instance.InstantBuildCosts.getGoldNeeded(Seconds);

    public static uint Beds => (uint)Math.Max(0, Game.Instance.BuildingCapacities.GetHospitalBeds());

    /// <summary>Says how full the hospital is while that may cost lives; null while it has room.</summary>
    public static string? HospitalWarning =>
        Beds == 0 ? null
        : OfPlayer().TotalWounded is var wounded && wounded >= Beds ? "MarchHospitalFull"
        : wounded >= NearlyFull * Beds ? "MarchHospitalNearlyFull"
        : null;

    public static HealSelection OfPlayer() => new(GameManager.Instance.troops, Game.Instance.UserInjuredTroops);

    public bool Fits(uint beds) => TotalSelected > 0 && TotalSelected <= beds;

    public void SelectAll()
    {
        foreach (var entry in Entries)
            entry.Selected = entry.Wounded;
    }

    /// <summary>Takes over a selection among the wounded there were before, where all of a kind stays all of it.</summary>
    public void Adopt(HealSelection earlier)
    {
        foreach (var entry in Entries)
        {
            if (earlier.Entries.FirstOrDefault(old => old.Troop == entry.Troop) is { } old)
                entry.Selected = old.Selected == old.Wounded ? entry.Wounded : Math.Min(old.Selected, entry.Wounded);
        }
    }

    /// <summary>Selects kind after kind until the beds are full or the stock runs out.</summary>
    /// <returns>False when the stock ran out.</returns>
    public bool Fill(uint beds, ResourceBill stock)
    {
        foreach (var entry in Entries)
            entry.Selected = 0;
        foreach (var entry in Entries)
        {
            var affordable = entry.Troop.HealCost.TimesPaidBy(stock);
            entry.Selected = (uint)Math.Min(affordable, Math.Min(entry.Wounded, beds));
            if (affordable < entry.Wounded)
                return false;
            beds -= entry.Selected;
            stock -= entry.Troop.HealCost * entry.Selected;
        }
        return true;
    }

    /// <summary>{tier: {kind: "amount"}}, as the heal request carries it.</summary>
    public JsonObject GenerateJsonWithCurrentSelectedTroops()
    {
        var tiers = new JsonObject();
        foreach (var entry in Entries.Where(entry => entry.Selected > 0).OrderBy(entry => entry.Troop.Tier))
            (tiers[$"{entry.Troop.Tier}"] ??= new JsonObject())[$"{entry.Troop.Type}"] = $"{entry.Selected}";
        return tiers;
    }
}
