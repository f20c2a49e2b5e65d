using static tovo.Boosts.BonusType;
using static tovo.Heroes.HeroSkillTypes;

namespace tovo.Construction;

// The overview of all that a lord, or one of his presets, adds to the city and the army.
public sealed partial class UIBuildingInformationOverlay
{
    private static readonly BonusType[] CityBonusTypes =
    [
        CONSTRUCTION,
        RESEARCH,
        TROOP_TRAINING,
        WOOD_PRODUCTION,
        STONE_PRODUCTION,
        IRON_PRODUCTION,
        SILVER_PRODUCTION,
        FOOD_PRODUCTION,
        RESOURCE_PRODUCTION,
        RESOURCE_CAPACITY,
    ];

    private bool isPreset;
    private int presetSlot;

    public void ShowHeroBoosts()
    {
        OpenBoosts();
        DisplayHeroSkills(CityKind, detailsView);
        DisplayHeroSkills(ArmyKind, detailsView);
    }

    public void ShowPresetHeroBoosts(int slot)
    {
        (isPreset, presetSlot) = (true, slot);
        ShowHeroBoosts();
    }

    public void ShowHeroArenaBoosts()
    {
        OpenBoosts();
        DisplayHeroArenaSkills(detailsView);
    }

    public void ShowPresetArenaHeroBoosts(int slot)
    {
        (isPreset, presetSlot) = (true, slot);
        ShowHeroArenaBoosts();
    }

    protected override void OnDisabled() => isPreset = false;

    private static Dictionary<int, float> GetEquipmentSkills() =>
        Sum(
            BonusesOf(Game.Instance.HeroCurrentEquipment.CurrentEquipmentItems.Where(piece => piece.IsEquipped))
                .Concat(
                    from supply in Game.Instance.HeroCurrentSupplies.CurrentSuppliesItems
                    where supply.IsActive
                    select supply.GetItemDefinition()?.Levels.ElementAtOrDefault(supply.CurrentLevel - 1)
                )
        );

    private static Dictionary<int, float> GetArenaEquipmentSkills() =>
        Sum(BonusesOf(Game.Instance.HeroBattleRoyaleEquipment.CurrentEquipmentItems.Where(piece => piece.IsEquipped)));

    private static IEnumerable<UpgradeLevel?> BonusesOf(IEnumerable<EquipmentItemState?> pieces) =>
        pieces.Select(piece => piece?.GetItemDefinition()?.Levels.ElementAtOrDefault(piece.CurrentLevel - 1));

    private static Dictionary<int, float> Sum(IEnumerable<UpgradeLevel?> levels) =>
        levels
            .SelectMany(level => level?.BonusesList ?? [])
            .AggregateBy(bonus => bonus.Key, 0f, (sum, bonus) => sum + bonus.Value)
            .ToDictionary();

    private Dictionary<int, float> GetPresetEquipmentSkills() =>
        SumOfPreset(GameType.MainGame, Game.Instance.HeroCurrentEquipment);

    private Dictionary<int, float> GetArenaPresetEquipmentSkills() =>
        SumOfPreset(GameType.BattleRoyale, Game.Instance.HeroBattleRoyaleEquipment);

    private Dictionary<int, float> SumOfPreset(GameType lord, HeroEquipmentState owned) =>
        Sum(BonusesOf(Game.Instance.PresetOutfit(lord, presetSlot).Select(piece => owned.Find(piece.EquipmentId))));

    private void OpenBoosts()
    {
        UIWindow.Show(Node, hideLauncherWindow: false);
        (windowTitle.Term, windowDescription.Term) = ("LordBoosts", "LordBonusesInfo");
        _name.Text = Markup.Escape(LordWidgets.LordsName);
        _picture.SpriteName = LordArt.PortraitOf(Game.Instance.User.AvatarID);
        totalTroops.SetActive(false);
        detailsView.EmptyList();
    }

    private void DisplayHeroSkills(int kind, InformationView displayView) =>
        DisplaySection(
            GameType.MainGame,
            kind,
            isPreset ? GetPresetEquipmentSkills() : GetEquipmentSkills(),
            displayView
        );

    private void DisplayHeroArenaSkills(InformationView displayView) =>
        DisplaySection(
            GameType.BattleRoyale,
            ArmyKind,
            isPreset ? GetArenaPresetEquipmentSkills() : GetArenaEquipmentSkills(),
            displayView
        );

    private void DisplaySection(GameType lord, int kind, Dictionary<int, float> gear, InformationView view)
    {
        view.SwitchActive(true);
        view.SetupTableView(Localization.Get(kind == CityKind ? "CityBonuses" : "ArmyBonuses"));
        var skills = new SkillSheet(lord, isPreset ? presetSlot : 0);
        var unlisted = new Dictionary<int, float>(gear);
        var number = 0;
        foreach (var group in HeroSkillDetails.Where(row => row.Value.Kind == kind).GroupBy(row => row.Value.Group))
        {
            var first = group.FirstOrDefault(row => row.Value.Rank == 1).Value;
            var value = group.Aggregate(0f, (sum, row) => sum + skills.RewardOf((int)row.Key));
            if (first.BonusEquivalent is { } type && unlisted.Remove(type, out var fromGear))
                value += fromGear;
            view.AddRow(number++, first.Name, Utils.FormatPercent(value));
        }
        if (kind != ArmyKind)
            return;
        foreach (var (type, value) in unlisted)
        {
            number++;
            if (!CityBonusTypes.Contains((BonusType)type))
                view.AddRow(number, Bonuses.GetBonusLocalizedName(type), Utils.FormatPercent(value));
        }
    }
}
