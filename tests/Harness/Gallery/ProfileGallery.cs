/*
 * Drives the running game through the player's profile, side, options and ranking screens and
 * takes named pictures on the way. The Gallery attribute on a method names the save it works from,
 * and the Play it receives is passed along a chain of calls. That order matters: a tap can only
 * find what the steps before it have opened, and Escape with a short Wait closes a screen before
 * the next is sought. Unused builds its dialog by hand instead of reaching it by taps, and
 * OnTheMap ends on the map without naming a picture.
 */
namespace Zund.Harness;

internal static class ProfileGallery
{
    private const int SideItem = 521;

    [Gallery(Saves.Midgame)]
    public static void Identity(Play game)
    {
        // The flag is tapped by its displayed name, so the name is looked up from the code, and
        // the same text then finds the row whose list is scrolled to its end.
        var country = new tovo.Accounts.CountryData().GetCountryName("AL");
        game.Picture("City").Tap("Header Profile").Picture("Profile").Tap("Change Avatar").Tap("Avatar 105").Wait(1);
        game.Picture("Avatar").Escape().Wait(1).Tap("Change Flag").Tap(country).Picture("Flag");
        game.Find(country).GetInParents<ScrollView>()!.ScrollToEnd();
        game.Picture("LastFlags").Escape().Wait(1).Tap("Change Name").Picture("Name");
        // The first name is expected to be refused and the second accepted. Only after the
        // accepted change does opening the same dialog again give the picture with a price in
        // gold.
        game.Retype("New Name", "Aldric").Tap("Change").Wait(5).Picture("NameTaken");
        game.Retype("New Name", "Maud").Tap("Change").Wait(9).Tap("Change Name").Picture("NameForGold");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Side(Play game)
    {
        game.Picture("City")
            .Tap("Header Profile")
            .Picture("Profile")
            .Tap("Change Side")
            .Picture("First")
            .Tap("Choose South")
            .Tap("Ok")
            .Wait(2);
        // With South already chosen, the same button now asks for an item. It is pictured without
        // one, and then again after a single item is granted.
        game.Tap("Change Side").Picture("NoItem").Tap("SelectSideGetItem").Wait(1).Picture("Store").Escape().Wait(1);
        game.GiveItems(SideItem, 1).Tap("Change Side").Picture("Item");
    }

    [Gallery(Saves.Midgame)]
    public static void Settings(Play game)
    {
        game.Tap("Header Profile").Tap("ProfileOptions").Tap("Music Switch").Picture("Options");
        game.Tap("Change Language").Picture("Language").Escape().Wait(1).Escape().Wait(1);
        game.Tap("ProfileNotifications").Tap("Switch", beside: "Rallies").Picture("Notifications");
        game.Escape().Wait(1).Escape().Wait(1).OpenMore("MoreMenuOptions").Picture("OlderOptions");
        game.Tap("Change Language").Picture("OlderLanguage").Escape().Escape().Tap("MoreMenuNotifications");
        game.Tap("PushTextOnly", beside: "Rallies").Picture("OlderNotifications");
    }

    [Gallery(Saves.Midgame)]
    public static void Older(Play game)
    {
        game.OpenLord().Tap("Change Avatar").Picture("Avatar").Escape().Tap("Change Flag").Picture("Flag").Escape();
        game.Tap("Change Name").Picture("Name").Retype("New Name", "Maud").Tap("Submit Name").Wait(9);
        game.Tap("Change Name").Picture("NameForGold");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Unused(Play game)
    {
        var category = Node.With<UnityUINotificationCategory>();
        category.SetTitle(Localization.Get("PushCategoryTitle4"));
        // The 4 here must match the 4 in the title key above, or the rows would stand under
        // another category's heading.
        foreach (var item in Game.Instance.PushSettings.Where(item => item.CategoryId == 4))
            Node.With<UnityUINotificationRow>()
                .In(category.Rows)
                .Do(row => row.SetSwitchState(item.Value))
                .SetTitleAndDesc(item.Title, item.Description, item);
        game.Show(Theme.Dialog("PlayerProfileTitle", onClose: null, Node.With<UIChangeUserName>(), category));
        game.Retype("Type Label", "Ysolde").Tap("Change").Wait(1);
    }

    [Gallery(Saves.Midgame)]
    public static void Menu(Play game)
    {
        game.HearFrom("Pippin", "Is there room for me in any alliance?").OpenChat().Tap("KingdomUppercase");
        // The sender is found through part of the message sent above, so the two texts must change
        // together.
        game.Tap("Sender", beside: "Is there room for me").Picture("Chat").Escape().Escape().Wait(1);
        game.OpenMore("MoreMenuLeaderboards").Tap("playersByTroopsKilled").Tap("Avatar", beside: "Morgause");
        game.Picture("Board");
    }

    /// <summary>
    /// The short wait, in place of one for the march's end, leaves the march on the map.
    /// </summary>
    [Gallery(Saves.Midgame)]
    public static void OnTheMap(Play game) =>
        game.OpenMap().Order(March.Type.Gather, game.Nearest(Zund.LocalServer.SiteKind.Field), 500).Wait(1.5);
}
