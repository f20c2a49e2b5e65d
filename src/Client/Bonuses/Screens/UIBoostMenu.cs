/*
 * Fills the main game's boosts menu. For each available boost it looks up the running Booster, if
 * there is one, lets IsListed decide whether the player sees it, and adds the row through
 * BoostMenu. The alliance's bonuses come after the boosts, and only for members.
 */
namespace tovo.Boosts;

/// <summary>Every boost that the player has or can get, and the alliance's bonuses.</summary>
public sealed class UIBoostMenu() : BoostMenu(GameType.MainGame)
{
    private static Game Player => Game.Instance;

    protected override Node Build() =>
        Layout(
            Theme.Button("BonusOverview", () => UIWindow.Show(GameManager.Instance.uiWindows.buffsWindow), Tone.Blue)
        );

    protected override void AddRows()
    {
        foreach (var name in ItemsHandler.AvailableBoosts.Values)
            AddBoostListing(name, Player.ActiveBoosts.Find(boost => boost.BoosterName == name));
        if (!Player.User.IsInAlliance)
            return;
        // The header is added inside the loop, so an alliance without bonuses gets none.
        foreach (var (type, value) in Player.Bonuses.AllianceBonusesValues)
        {
            AddHeader("Alliance");
            // The type's name is the row's key in BoostMenu. It has to differ from the boost names
            // and header terms, or two entries would share one row.
            AddRow<UIBoostMenuItem>($"{type}").SetAllianceBonus(type, value);
        }
    }

    private static bool IsBuilder(string name) => name.StartsWith("builderSlot", StringComparison.Ordinal);

    /// <summary>
    /// The first arm that matches decides, so the special names must stay above the general tests:
    /// a builder slot is judged by its slot and items and doesn't reach CanServe. A temporary boost
    /// that isn't running has to pass CanServe and then be owned or be in an active store pack.
    /// </summary>
    private static bool IsListed(string name, Booster? running) =>
        name switch
        {
            nameof(Booster.CustomBoosters.kingdomPassBooster) => running != null,
            ActiveSkin.BoosterName => !Player.ActiveSkin.IsDefaultSkin || UIBoostMenuItem.Owns(name),
            _ when UIBoostMenuItem.SuppliesSlotOf(name) is { } slot => !Player.MultipleHeroesEnabled
                && UIBoostMenuItem.IsUnlocked(slot),
            _ when IsBuilder(name) => Player.BuilderSlots.HasActiveSlot(UIBoostMenuItem.SecondBuilder)
                || UIBoostMenuItem.Owns(UIBoostMenuItem.BuilderCategory),
            _ when running == null && !ItemBoost.CanServe(name) => false,
            _ when ItemsHandler.TemporaryBoosts.Contains(name) => running?.TimeLeft > 0
                || Player.Items.HasTemporaryBooster(name, GameType.MainGame)
                || ItemsHandler.BoostsInActiveStorePacks.ContainsValue(name),
            _ => true,
        };

    private void AddBoostListing(string name, Booster? running)
    {
        if (!IsListed(name, running))
            return;
        if (UIBoostMenuItem.SuppliesSlotOf(name) != null)
            AddHeader("Supplies");
        else if (name == ActiveSkin.BoosterName || IsBuilder(name))
            AddHeader("MiscellaneousQuests");
        AddBoost(name, running);
    }
}
