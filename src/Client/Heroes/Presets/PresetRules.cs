/*
 * Answers, per lord, how many preset slots exist and how many of them are open, and starts the
 * equipping of a slot. The main game takes its numbers from a constant and the research
 * requirements, any other game type from the arena. Equip goes straight to the GameManager or
 * first passes through an item confirmation.
 */
namespace tovo.Heroes;

/// <summary>What the presets window and the shortcuts agree on.</summary>
internal static class PresetRules
{
    public const int ResearchedSlots = 10;

    private static readonly LordWidgets.ItemQuestion EquipQuestion = new(
        "HeroPreset",
        "EquipHeroPresetConfirmationDescription",
        "EquipHeroPresetItem",
        "NoEquipHeroPresetItem"
    );

    public static int Slots(GameType lord) =>
        lord == GameType.MainGame ? ResearchedSlots : ArenaHelper.Instance.ArenaPresetsMaxSlot;

    /// <summary>
    /// In the arena the larger number wins: with 1 unlocked by the player and a default of 2, two
    /// slots are open.
    /// </summary>
    public static int UnlockedSlots(GameType lord) =>
        lord == GameType.MainGame
            ? Game.Instance.Requirements.ResearchRequirements.GetUnlockedHeroPresets()
            : Math.Max(Game.Instance.ArenaHeroUnlockedPresets, ArenaHelper.Instance.ArenaPresetsDefaultUnlock);

    /// <summary>Free for the arena's lord between matches; otherwise it asks, and takes an item.</summary>
    public static void Equip(GameType lord, int slot, Action? success = null)
    {
        if (lord == GameType.BattleRoyale && GameManager.gameType == GameType.MainGame)
            GameManager.Instance.EquipFreeArenaHeroPreset(slot, success);
        else
            LordWidgets.ConfirmSpending(
                Game.Instance.Items.GetEquipHeroPresetItem(lord),
                EquipQuestion,
                item => GameManager.Instance.EquipHeroPreset(item.Id, slot, lord, success)
            );
    }
}
