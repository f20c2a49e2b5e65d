/*
 * Brings up the game's questions, notices and toasts one at a time and pictures each. Most are
 * called directly with sample text, so no real event in the game has to cause them. A dialog is
 * closed before the next one is asked for.
 */
namespace Zund.Harness;

[WithoutOpener(typeof(UIConnectionLostModal))]
internal static class DialogsGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void Questions(Play game)
    {
        // With no window open, Escape brings up the question about quitting.
        game.Escape().Picture("Quit").Tap("Cancel");
        UIGeneralModalWithConfirmation
            .Ask("Builders busy", "Both builders are at work. Speed one of them up?", () => { })
            .CustomizeForSpeedUp();
        game.Picture("SpeedUp").Tap("Cancel");
        GameManager.Instance.ShowGeneralModal(
            "The gates are shut",
            "Peace shield",
            "No army can leave while the shield stands."
        );
        game.Picture("Notice").Tap("Ok");
        UIWindowGeneralPopup
            .ShowGeneral(null, null, "Silver key", "Buy a key and open the chest?")
            .CustomizeForBuyItem("Key", 150);
        game.Picture("Popup").Tap("Cancel").Wait(1);
        GameManager.Instance.ScreenManager.Show<UIModalTextDisplay>().SetText("Runes lend their strength for an hour.");
        game.Picture("Text");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Toasts(Play game)
    {
        GameManager.Instance.ShowComingSoonNotification();
        // Asked for right after the first toast. The 2.5 wait lets that one pass, so the second
        // picture shows the rewards.
        UINotification.Instance.ShowWithRewards(
            "Quest complete",
            new() { ["food_l"] = "1,500", ["gold_l"] = "25" },
            "quest_icon"
        );
        game.Picture("General").Wait(2.5).Picture("Rewards");
    }
}
