using Zund.LocalServer.Items;

namespace Zund.Harness;

internal static class GearGallery
{
    [Gallery(Saves.Midgame)]
    public static void Equipment(Play game)
    {
        game.OpenLord().Picture("Lord").Tap("hi_helmet").Picture("Helmets");
        game.Tap("Upgrade", beside: "Squire's Hood").Picture("Short").Escape();
        game.Tap("Upgrade", beside: "Knight's Helm").Picture("Upgrade").Tap("StartUpgrade").Wait(1);
        game.OpenLord().Tap("hi_helmet").Picture("Upgrading");
    }

    [Gallery(Saves.Maxed)]
    public static void Supplies(Play game)
    {
        game.OpenLord()
            .Tap("supply_slot1")
            .Tap("Equip", beside: "Salt Pork")
            .Picture("Confirm")
            .Tap("Continue")
            .Wait(1);
        game.Tap("Equip", beside: "Whetstone").Picture("Replace").Tap("Continue").Wait(1).Picture("Slot");
        game.Tap("Details", beside: "Salt Pork").Tap("Upgrade").Picture("Upgrade").Tap("StartUpgrade").Wait(1);
        game.OpenLord().Picture("Lord").Tap("hi_weapon").Picture("Weapons").Escape();
        game.Tap("supply_slot2").Tap("Details", beside: "Salt Pork").Picture("Kind");
    }

    [Gallery(Saves.NewPlayer)]
    public static void FirstChests(Play game)
    {
        game.OpenLord().Picture("Lord").Tap("hi_boots").Picture("NoBoots");
        game.ShouldRecover();
        foreach (var (chest, name) in new[] { (833, "Equipment"), (842, "Supplies") })
        {
            game.Server.With(player => player.Get<Inventory>().Give(chest));
            GameManager.Instance.UseItem(Game.Instance.Items.GetItem(chest)!, 1);
            game.Wait(6).Picture(name).Tap("Ok");
        }
    }

    [Gallery(Saves.Midgame)]
    public static void Arena(Play game)
    {
        var lord = GameManager.Instance.uiScripts.uiBattleRoyaleHeroItems;
        game.Show(Theme.Page(null, lord.Grow())).Picture("Lord");
        lord.Node.Parent!.Parent!.SetActive(false);
        GameManager.Instance.uiScripts.uiBattleRoyaleHeroEquipmentWindow.ShowAvailableEquipment("bodyarmor", 2);
        game.Picture("Armor");
    }

    [Gallery(Saves.Maxed)]
    public static void Sets(Play game)
    {
        var equipment = Game.Instance.HeroBattleRoyaleEquipment;
        var figures = Enumerable.Range(0, HeroEquipmentState.EquipmentGroups.Count + 2).Select(Dressed);
        game.Show(Theme.DarkPage(null, Ui.Grid(3, 0).With(figures))).Picture();
        foreach (var avatar in (uint[])[102, 201, 202])
        {
            Game.Instance.User.AvatarID = avatar;
            game.Frames(2).Picture($"Avatar{avatar}");
        }

        // After the bare lord and the seven sets comes one of mixed pieces.
        Node Dressed(int set)
        {
            var figure = Node.With<HeroFigure>().Anchor(Align.Center).Scale(0.62f);
            foreach (var (row, entry) in HeroEquipmentState.EquipmentConfigurationSettings.Index())
            {
                var wanted = set > HeroEquipmentState.EquipmentGroups.Count ? (row * 3 + 1) % 7 + 1 : set;
                figure.EquipHero(
                    entry,
                    equipment.CurrentEquipmentItems.Find(piece =>
                        piece.ItemTypeKey == entry.Item_key && piece.Definition.SetNumber == wanted
                    )
                );
            }
            return Ui.Stack(figure).Height(610);
        }
    }
}
