/*
 * Keeps three sets of presets in SavedPresets: the lord's, the arena lord's and those of marches.
 * Saving reads and checks a preset, then Store puts it into an open and empty slot; a filled slot
 * must be erased by an item before it can be saved again. Applying one goes through Learn, which
 * replaces the skills in place and returns the preset, whose equipment the caller then puts on.
 * Research opens the slots of lords and marches, while the arena has free slots and further ones
 * bought with gold.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using static Zund.LocalServer.Heroes.SavedPresets;

namespace Zund.LocalServer.Heroes;

/// <summary>The presets of both lords and of marches: their slots, saving them, and the items that apply and erase them.</summary>
public sealed class PresetsArea : Area
{
    // The client allows 15 characters, but the name that it proposes is translated.
    private const int LongestName = 40;

    private static HeroTable Table => HeroTable.Instance;

    /// <summary>In gold, from slot 1.</summary>
    private static int[] ArenaPrices => [.. new int[Table.Arena.FreePresets], .. Table.Arena.PresetPrices];

    public override void Register(Registry on)
    {
        on.Route("city.presetsHandler.save", Save);
        on.Route("city.arenaHandler.saveArenaHeroPreset", SaveForArena);
        on.Route("city.arenaHandler.unlockPreset", BuyArenaSlot);
        // The same effect is registered for both lords, and the arena flag tells them apart.
        on.ItemEffect("equipHeroPreset", Equip);
        on.ItemEffect("equipHeroPreset", EquipForArena, arena: true);
        on.ItemEffect(
            "resetHeroPreset",
            use => Erase(use.Request.Flag("isArenaHero") ? Of(use.Player).Arena : Of(use.Player).Lord, use)
        );
        on.ItemEffect("resetMarchPreset", use => Erase(Of(use.Player).March, use));
    }

    /// <summary>
    /// Slots count from 1 but the prices from index 0. With 2 free presets and prices of 100 and
    /// 200, slots 1 to 4 cost 0, 0, 100 and 200.
    /// </summary>
    public override void Configure(JsonObject config) =>
        config
            .Section("arena")
            .Section("arenaHero")
            .Merge(
                new
                {
                    defaultUnlocked = Table.Arena.FreePresets,
                    presets = ArenaPrices
                        .Index()
                        .ToDictionary(slot => slot.Index + 1, slot => new { gold = slot.Item }),
                }
            );

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        var presets = Of(player);
        // The lord's equipment and skills lie directly in the section, while the arena's have the
        // same shape one level deeper.
        state
            .Section("presets")
            .Merge(Describe(presets.Lord))
            .Merge(
                new
                {
                    arenaPreset = Describe(presets.Arena),
                    march = Describe(
                        presets.March,
                        march => (march.Name, new { march.Troops, hero = march.WithLord ? 1 : (int?)null })
                    ),
                }
            );
    }

    private static SavedPresets Of(Player player) => player.Get<SavedPresets>();

    private static void Save(Request request)
    {
        // Only "march" is told apart here. Anything else goes on to ReadLordPreset, which refuses
        // all types but "hero".
        var (player, preset) = (request.Player, request.Object("preset"));
        if (request.Text("type") == "march")
        {
            var march = new MarchPreset(
                request.Text("name", LongestName),
                TroopSet.Read(preset.Object("troops")),
                preset.Flag("hero")
            );
            Store(Of(player).March, request, Researched(player, ResearchType.MarchPreset), march);
            return;
        }
        // The skills must fit the points of the lord's present level, and the outfit is checked
        // before anything is stored.
        var lord = ReadLordPreset(request, Table.SkillPointsAt(player.Get<Hero>().Level));
        player.CheckOutfit(lord.Equipment);
        Store(Of(player).Lord, request, Researched(player, ResearchType.EquipmentSkillPreset), lord);
    }

    private static void SaveForArena(Request request)
    {
        // The arena has a budget of its own, from the level set in its rules, so the lord's real
        // level plays no part.
        var lord = ReadLordPreset(request, Table.ArenaSkillPoints);
        ArenaGear.CheckOutfit(lord.Equipment);
        Store(Of(request.Player).Arena, request, request.Player.Get<ArenaLord>().PresetSlots, lord);
    }

    private static LordPreset ReadLordPreset(Request request, int skillPoints)
    {
        Require(request.Text("type") == "hero");
        var preset = request.Object("preset");
        var (pieces, skills) = (preset.Object("equipment"), SkillTree.Read(preset.Object("skills")));
        SkillTree.Check(skills, skillPoints);
        Dictionary<int, int> equipment = [];
        // Keys arrive as text. Two that parse to the same number are refused, rather than the
        // later one replacing the earlier.
        foreach (var key in pieces.Keys)
            Require(equipment.TryAdd(Fields.ToInt(key), pieces.Int(key)));
        return new(request.Text("name", LongestName), equipment, skills);
    }

    /// <summary>
    /// With 2 slots per level, research at level 3 opens 6 slots; at level 0 none is open, and
    /// Store refuses every slot.
    /// </summary>
    private static int Researched(Player player, ResearchType type) =>
        player.Get<Town>().LevelOf(type) * ResearchTable.Of(type).PerLevel;

    private static void Store<T>(SortedDictionary<int, T> presets, Request request, int openSlots, T preset)
    {
        var slot = request.Int("slot", min: 1);
        Require(slot <= openSlots, "ServerPresetLocked");
        // TryAdd never overwrites, so a preset already in the slot survives a refused save.
        Require(presets.TryAdd(slot, preset), "ServerPresetTaken");
    }

    private static void BuyArenaSlot(Request request)
    {
        var lord = request.Player.Get<ArenaLord>();
        var slot = request.Int("slot", max: ArenaPrices.Length);
        // Slots are bought strictly in order: with 2 open, only slot 3 is accepted, at the price
        // with index 2. The gold is spent before the count goes up, so a payment that throws
        // leaves the slot locked.
        Require(slot == lord.PresetSlots + 1);
        request.Player.Wallet.SpendGold(ArenaPrices[slot - 1]);
        lord.PresetSlots = slot;
    }

    private static void Equip(ItemUse use)
    {
        var worn = use.Player.Get<Gear>().Equipment.Where(piece => piece.Equipped);
        // Slots by piece id, the same way round as the lord's presets, as Learn compares the two.
        // The arena's outfit is the other way round in both its gear and its presets.
        var outfit = worn.ToDictionary(piece => piece.Id, piece => piece.Slot);
        use.Player.WearOutfit(Learn(Of(use.Player).Lord, use, use.Player.Get<Hero>().Skills, outfit).Equipment);
    }

    private static void EquipForArena(ItemUse use)
    {
        var gear = use.Player.Get<ArenaGear>();
        gear.WearOutfit(Learn(Of(use.Player).Arena, use, use.Player.Get<ArenaLord>().Skills, gear.Worn).Equipment);
    }

    /// <summary>
    /// The levels must be the live skills of whoever learns, because they are changed in place. The
    /// outfit is only compared; putting on the preset's equipment is left to the caller.
    /// </summary>
    private static LordPreset Learn(
        SortedDictionary<int, LordPreset> presets,
        ItemUse use,
        Dictionary<int, int> levels,
        IReadOnlyDictionary<int, int> outfit
    )
    {
        var preset = presets.GetValueOrDefault(use.Request.Int("slot")) ?? throw Refuse("ServerPresetEmpty");
        // Refused only when skills and outfit both match already; a difference in either is enough
        // to go on.
        Require(!AreSame(preset.Skills, levels) || !AreSame(preset.Equipment, outfit), "ServerPresetWorn");
        // Clearing first drops the skills that the preset lacks. Copying the entries keeps the
        // preset itself unchanged when points are spent or reset later.
        levels.Clear();
        foreach (var (skill, level) in preset.Skills)
            levels[skill] = level;
        return preset;
    }

    /// <summary>
    /// Keys are unique, so equal counts and no pair missing from the other mean equality. An entry
    /// at level 0 still counts: {1: 5, 2: 0} differs from {1: 5}.
    /// </summary>
    private static bool AreSame(IReadOnlyDictionary<int, int> one, IReadOnlyDictionary<int, int> other) =>
        one.Count == other.Count && !one.Except(other).Any();

    /// <summary>
    /// Remove returns false for an empty slot, which turns into the refusal.
    /// </summary>
    private static void Erase<T>(SortedDictionary<int, T> presets, ItemUse use) =>
        Require(presets.Remove(use.Request.Int("slot")), "ServerPresetEmpty");

    /// <summary>
    /// Each preset is split over two maps that share its slot number and name.
    /// </summary>
    private static object Describe(SortedDictionary<int, LordPreset> presets) =>
        new
        {
            equipment = Describe(presets, lord => (lord.Name, lord.Equipment)),
            skills = Describe(presets, lord => (lord.Name, lord.Skills)),
        };

    private static object Describe<T>(SortedDictionary<int, T> presets, Func<T, (string Name, object Preset)> part) =>
        presets.ToDictionary(slot => slot.Key, slot => new { part(slot.Value).Name, part(slot.Value).Preset });
}
