/*
 * Plays through the beginner quests, daily tasks, missions and timed quests, and takes pictures of
 * the panels before and after rewards are collected. Progress is made by handing Feat records to
 * Achieve instead of playing them out. Tasks and Missions both begin with BusyDay, so a change to
 * its feats alters both.
 */
using Feat = Zund.LocalServer.Quests.Feat;

namespace Zund.Harness;

public static class QuestsGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void Beginner(Play game)
    {
        // The first feat trains 20 infantry, as its third value is the amount. The nudge is
        // pictured before either feat is achieved.
        game.Wait(31).Picture("Nudge").Achieve(new Feat("train", "infantry", 20, 1), new Feat("visitVillage"));
        game.Picture("Panel").OpenQuests().Picture("City").Tap("xp_l").Wait(0.5).Picture("Reward");
        game.Tap("Close").Wait(1).OpenMap().Picture("Map");
    }

    [Gallery(Saves.Midgame)]
    public static void Tasks(Play game)
    {
        BusyDay(game).Picture("Folded").OpenQuests().Picture("City").Tap("DailyTasksMenu");
        // Three collections come before Chest 20 is opened. Chest 80 is then tapped for its
        // tooltip, so the points gathered here must reach the first chest.
        game.Tap("QuestCollect")
            .Wait(1)
            .Tap("QuestCollect")
            .Wait(1)
            .Tap("QuestCollect")
            .Wait(1)
            .Tap("Chest 20")
            .Wait(1);
        game.Picture("Opened").Wait(3).Tap("Chest 80").Wait(0.5).Picture("Tooltip");
        game.Tap("Close")
            .Wait(1)
            .OpenMissions("DailyTasksMenu")
            .Picture("Older")
            .Tap("Chest 100")
            .Wait(0.5)
            .Picture("OlderTooltip");
    }

    [Gallery(Saves.Midgame)]
    public static void Missions(Play game)
    {
        BusyDay(game).Tap("Missions").Wait(0.5).Picture().Tap("CityQuests").Wait(0.5).Picture("City");
        game.Tap("Quest Details").Wait(0.5).Picture("Details");
    }

    [Gallery(Saves.Midgame)]
    public static void Timed(Play game)
    {
        game.OpenMissions("DailyQuests")
            .Picture()
            .Tap("QuestStart")
            .Wait(2)
            .OpenMissions("DailyQuests")
            .Wait(1)
            .Picture("Running");
        // The VIP time is granted before the VIP quests are opened.
        game.Tap("Close").Tap("Close").WithActiveVip(12).OpenMissions("VipQuests").Wait(4).Picture("Vip");
        game.Tap("QuestsCollectAll").Wait(6).Picture("Collected");
    }

    /// <summary>
    /// Achieves five kinds of feat at once, then waits and dismisses level-up windows so that they
    /// don't cover the caller's next tap.
    /// </summary>
    private static Play BusyDay(Play game) =>
        game.Achieve(
                new Feat("train", "ranged", 2000, 1),
                new Feat("destroy", "monster", 9, 5),
                new Feat("help", Amount: 9),
                new Feat("upgrade", Amount: 9),
                new Feat("secretGift")
            )
            .Wait(13)
            .DismissLevelUps();
}
