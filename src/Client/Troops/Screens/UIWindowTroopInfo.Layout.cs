/*
 * Builds the full-screen details of a troop: picture and name, a card of figures beside the
 * ratings, a card of strengths and weaknesses, and a scrolling column of bonuses. The labels
 * handed out here are filled by SetData, which also adds the bonus rows and hides the scroll area
 * when there are none. The screen's back action goes to OnBackButton, which picks the screen to
 * return to.
 */
namespace tovo.UI;

public sealed partial class UIWindowTroopInfo
{
    protected override Node Build() =>
        Theme.Screen(
            "TroopInformation",
            OnBackButton,
            TroopWidgets.Yard(out _troopImage, out _troopName).MinHeight(560).Grow(),
            Ui.Row(
                    Theme.Gap,
                    Theme
                        .Card(
                            Theme.Stat("TroopsType", out _troopType, "emblem_standard"),
                            Theme.Stat("TroopTier", out _troopTier, "icon_crown"),
                            Theme.Stat("TroopsOwned", out _troopCount, "emblem_army"),
                            Theme.Stat("TroopLoadStat", out _troopLoad, "icon_bag"),
                            Theme.Stat("Power", out _troopPower, "icon_power")
                        )
                        .Grow(),
                    Theme.Slate(_stars = Node.With<TroopRatings>().Grow()).Grow(1.2f)
                )
                .EqualHeights(),
            Theme.Card(
                Theme.Stat("TroopsStrongPoints", out _troopStrongAgainst, "badge_raise"),
                Theme.Stat("TroopsWeakPoints", out _troopWeakAgainst, "badge_lower")
            ),
            _bonusesScroll = Ui.Scroll(Ui.Column(4)).WithScrollBar().Height(500)
        );
}
