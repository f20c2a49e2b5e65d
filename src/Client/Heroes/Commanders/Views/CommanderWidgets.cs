namespace tovo.Heroes;

/// <summary>What the commanders' screens share.</summary>
internal static class CommanderWidgets
{
    public static ScreenManager Screens => GameManager.Instance.ScreenManager;

    /// <summary>The highest level first, then the highest rarity.</summary>
    public static IEnumerable<Commander> InPickerOrder(this IEnumerable<Commander> commanders) =>
        commanders
            .OrderByDescending(commander => commander.Level)
            .ThenByDescending(commander => commander.staticData.CommanderRarity);

    /// <summary>Shows the screen in place of the current one.</summary>
    public static T SwitchTo<T>()
        where T : BaseScreen => (T)Screens.HideAndShow(Screens.GetScreen<T>());

    /// <summary>The camp that the commanders stand in, with whatever is given in front of it.</summary>
    public static Node Camp(params Node?[] content) =>
        Ui.Stack(Ui.Stack([Ui.Image("commander_camp").Cropped(), .. content]).Cover(8).Clip(18))
            .Background("frame_oak")
            .Grow();

    public static void ShowCompact(this ProgressBar bar, ulong current, ulong total)
    {
        bar.Value = total == 0 ? 1 : Math.Min(1, (float)current / total);
        bar.Text = $"{Utils.FormatNumberKilo(current)}/{Utils.FormatNumberKilo(total)}";
    }

    /// <summary>The way to the next level; full at the cap of the commander's rank.</summary>
    /// <returns>The experience that is missing.</returns>
    public static ulong ShowExperience(this ProgressBar bar, Commander commander)
    {
        var level = Math.Max(1, commander.Level);
        var isCapped = level >= commander.LevelCap;
        var needed = commander.GetLevelExperienceCap(isCapped ? (int)commander.LevelCap : level + 1);
        var earned = isCapped ? needed : commander.CurrentLevelXP;
        bar.ShowCompact(earned, needed);
        return needed - Math.Min(needed, earned);
    }

    /// <summary>The parts that are owned, against what a level of the talent takes.</summary>
    public static void ShowParts(this ProgressBar bar, CommanderTalent talent, CommanderTalent.Level? level)
    {
        bar.SetActive(level != null);
        if (level != null)
            bar.Show(talent.PartsOwned, level.PartsRequired);
    }

    /// <summary>A row for each bonus of a talent's level, with what the next level makes of it.</summary>
    public static void ListBonuses(this Node area, CommanderTalent.Level? level, CommanderTalent.Level? next)
    {
        area.DestroyChildren();
        foreach (var (type, value) in level?.ReceivedBonuses ?? [])
            area.AddBonusRow()
                .SetupForPercentage(
                    Bonuses.GetBonusLocalizedName((int)type),
                    value,
                    next?.ReceivedBonuses.GetValueOrDefault(type) ?? 0
                );
    }

    public static BonusItem AddBonusRow(this Node area)
    {
        if (area.Children.Any())
            Theme.Divider().In(area);
        return Node.With<BonusItem>().In(area);
    }
}
