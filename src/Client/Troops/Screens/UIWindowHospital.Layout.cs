/*
 * Builds the hospital screen: banner, list of wounded, a card with beds, hint and costs, and the
 * two healing buttons. Its events form a chain: a changed row calls UpdateTroopHealData, which
 * hands the new cost to the cost view, and that view's Changed event calls UpdateUI. Rows look up
 * their entry by index in the current TroopsToHealList, which therefore has to be replaced before
 * the row count.
 */
namespace tovo.UI;

public sealed partial class UIWindowHospital
{
    protected override Node Build() =>
        Theme.Screen(
            "HospitalBuildingName",
            Close,
            Theme
                .Banner("troop_infirmary", height: 340)
                .With(Theme.InfoButton(OnInfoClick, 88).Anchor(Align.TopRight, -22, -22)),
            Theme.Body("HospitalBuildingShortDescription").Centered(),
            _troopsScrollRect = Theme.List(
                out _rows,
                UIWoundedTroop.Height,
                () => Node.With<UIWoundedTroop>().Do(row => row.Changed += UpdateTroopHealData),
                (row, index) => row.Set(TroopsToHealList.Entries[index])
            ),
            _noTroopsArea = TroopWidgets.NobodyWounded(),
            Theme.Card(
                TroopWidgets.BedsBar(out _hospitalCapacityInfo),
                _hint = Theme.Strong().FontSize(28).Tint(Palette.Danger).Centered(),
                _healingCostObject = Node.With<UIBuildingRequiredResources>().Do(costs => costs.Changed += UpdateUI)
            ),
            Theme.Footer(
                Theme.Buttons(
                    _instantHealButton = Theme.GoldButton(out _instantHealLabel, OnInstantHealClick, "InstantHeal"),
                    _healButton = Theme.PriceButton(out _healButtonLabel, "icon_hourglass", OnHealClick, "Heal")
                )
            )
        );
}
