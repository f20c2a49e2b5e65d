/*
 * Shows the alliance's stock of five resources and its loyalty points, each on its own tile with
 * the storage limit where there is one. Build makes the tiles, and OnShow registers
 * SetWarehouseValues to keep them current. That method reads everything afresh from the game
 * state, so it can be repeated at will. The info button opens a tooltip about the storage
 * percentage.
 */
namespace tovo.Alliances;

/// <summary>What the alliance has in store for its research.</summary>
[NamedScreen("Alliance Warehouse Modal")]
public sealed class UIAllianceWarehouse : AllianceScreen
{
    private UIAllianceWarehouseItem _food = null!;
    private UIAllianceWarehouseItem _wood = null!;
    private UIAllianceWarehouseItem _stone = null!;
    private UIAllianceWarehouseItem _iron = null!;
    private UIAllianceWarehouseItem _silver = null!;
    private UIAllianceWarehouseItem _loyaltyPoints = null!;
    private Button _infoButton = null!;

    /// <summary>
    /// Looked up on each use, so the screen never holds on to an old Game.
    /// </summary>
    private static Game State => Game.Instance;

    public void SetWarehouseValues()
    {
        // Until the research settings are there, room is null and the tiles show bare amounts
        // without a limit.
        var (stored, room) = (
            State.AllianceResearchCurrentResources,
            State.AllianceResearchSettings?.AllianceDefaultStorageCapacity
        );
        _food.Show(Stock(ResourcesTypes.FOOD), room?.Food);
        _wood.Show(Stock(ResourcesTypes.WOOD), room?.Wood);
        _stone.Show(Stock(ResourcesTypes.STONE), room?.Stone);
        _iron.Show(Stock(ResourcesTypes.IRON), room?.Iron);
        _silver.Show(Stock(ResourcesTypes.SILVER), room?.Silver);
        // Resources are keyed by their type number, so the loyalty points are found as the last
        // entry whose key is not a number. With no such entry the default pair gives 0.
        _loyaltyPoints.Show(stored.LastOrDefault(entry => !int.TryParse(entry.Key, out _)).Value, capacity: null);

        // The type number serves as a text key; a resource missing from the stock counts as 0.
        int Stock(int type) => stored.GetValueOrDefault($"{type}");
    }

    public void CloseWarehouse() => Close();

    public void OnShowWarehouseDetails()
    {
        var title = Localization.GetOrEmpty("AllianceWarehouseTooltipTitle");
        var text = Localization
            .GetOrEmpty("AllianceWarehouseTooltipDescription")
            .Replace("{AMOUNT}", Utils.WithPercent($"{State.AllianceResearchSettings?.StoragePercent}"));
        // The tooltip needs both texts; if either is empty, the press does nothing.
        if (title.Length > 0 && text.Length > 0)
            GameManager.Instance.uiScripts.UiTooltipModal.ShowI2LocText(_infoButton.Node.Position, title, text);
    }

    protected override void OnShow()
    {
        // Registered as a callback, so later changes in the stock reach the tiles while the screen
        // is in use.
        KeepUpToDate(SetWarehouseValues);
        base.OnShow();
    }

    protected override Node Build() =>
        Theme.Screen(
            "AllianceWarehouse",
            CloseWarehouse,
            Theme.Banner("alliance_granary", height: 440),
            Ui.Row(
                Theme.SmallGap,
                Theme.Section("AllianceResources").Grow(),
                _infoButton = Theme.InfoButton(OnShowWarehouseDetails)
            ),
            Ui.Grid(
                3,
                Theme.Gap,
                _food = UIAllianceWarehouseItem.Create("food_l", "AllianceFood"),
                _wood = UIAllianceWarehouseItem.Create("wood_l", "AllianceWood"),
                _stone = UIAllianceWarehouseItem.Create("stone_l", "AllianceStone"),
                _iron = UIAllianceWarehouseItem.Create("iron_l", "AllianceIron"),
                _silver = UIAllianceWarehouseItem.Create("silver_l", "AllianceSilver"),
                _loyaltyPoints = UIAllianceWarehouseItem.Create("icon_loyalty", "AllianceLoyaltyPoints")
            ),
            Theme.Advice(Theme.Body("AllianceWarehouseAdvice"))
        );
}
