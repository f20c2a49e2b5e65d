/*
 * Builds the presets window and the row for the next locked slot. Build makes the empty list and
 * the discard button, and AddLockedPresetItem later appends to that list. The game type picks the
 * title, the caption and the way to unlock: research for the main game, gold otherwise.
 */
namespace tovo.Heroes;

public sealed partial class UIHeroPresetsWindow
{
    protected override Node Build() =>
        Theme.Window(
            gameType == GameType.MainGame ? "LordPresetsTitle" : "ArenaPresetsTitle",
            Theme.Banner("presets_armoury", height: 280),
            Theme.Body("PresetsHint").FontSize(30).Centered(),
            scrollView = Theme.List(),
            Theme.Footer(_discardButton = Theme.Button("PresetsDiscard", ClearUnsavedPresets, Tone.Plain).Deciding())
        );

    /// <summary>
    /// Has to be called after the rows of the open slots to come last; with 3 slots open it is
    /// titled as preset 4.
    /// </summary>
    private void AddLockedPresetItem() =>
        Theme
            .Well(
                Ui.Row(
                    Theme.Gap,
                    Ui.Stack(
                        Theme.Icon("equipmentSkillPreset", 140).Greyed(),
                        Theme.Icon("icon_lock").Anchor(Align.BottomRight)
                    ),
                    Ui.Column(
                            4,
                            Theme.Heading(text: UIHeroPresetItem.DefaultName(unlockedPresets + 1)),
                            Theme.Caption(
                                gameType == GameType.MainGame ? "PresetLockedByResearch" : "PresetLockedByGold"
                            )
                        )
                        .Grow(),
                    UnlockButton()
                )
            )
            .Named("Locked Preset")
            .In(presetsTable);

    private Button UnlockButton()
    {
        if (gameType == GameType.MainGame)
            return Theme.Button("Research", WraperPresetOpenReserch, Tone.Blue);
        var button = Theme.GoldButton(out var price, WraperBattleRoyalePreset, "PresetUnlock");
        // The price sits in the cost table at the index of the open slots' count, so the row needs
        // building anew after an unlock.
        price.Text = Utils.FormatNumber(NextSlotCost);
        return button;
    }
}
