/*
 * Runs errands on the screens of the lord, the arena lord and the commanders. VisitLeaders picks
 * one from the list that fits the game's hero mode. Where an errand needs items, research or
 * points, it first gives them to the player on the server, and only then passes Walk the names of
 * the stops on the way. The WalkFrom methods hold the stops that several errands share, and each
 * errand adds its own at the end.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

// The lord, his double in the arena, and the commanders.
internal sealed partial class RandomPlayer
{
    private const int SquiresHood = 11;
    /// <summary>
    /// OpenChest looks the chests up in the client's catalogue as well, so their ids must be known
    /// to both server and client.
    /// </summary>
    private const int EquipmentChest = 832;
    private const int SuppliesChest = 842;
    private const int CommonMedal = 751;
    private const int CommonUniversalPart = 701;

    private void VisitLeaders()
    {
        if (Game.Instance.MultipleHeroesEnabled)
            TakeOneOf(
                RefillStamina,
                TrainCommander,
                PromoteCommander,
                TeachCommander,
                SeekTalentParts,
                ExchangeTalentParts
            );
        else
            TakeOneOf(
                RefillStamina,
                GainLevel,
                TeachLord,
                OpenEquipmentChest,
                OpenSuppliesChest,
                UpgradeEquipment,
                PlaceSupplies,
                UpgradeSupplies,
                EditPresets,
                TeachArenaLord,
                DressArenaLord,
                EditArenaPresets
            );
    }

    private void RefillStamina() => Walk("Header Profile", "Refill Stamina");

    private void GainLevel()
    {
        // Grants the table's entry for the next level, so a lord at level 4 gets what is listed
        // for level 5. The 12 frames at 6 a second then give the client two seconds to show it.
        Server.With(player =>
            player.GrantXp(HeroTable.Instance.RequiredXp.At(player.Get<LocalServer.Heroes.Hero>().Level + 1))
        );
        _game.Frames(12, perSecond: 6);
    }

    private void WalkFromLord(params string[] stops) => Walk(["Header Profile", "Open Lord", .. stops]);

    private void TeachLord() => WalkFromLord("LordSkills");

    private void OpenEquipmentChest() => OpenChest(EquipmentChest);

    private void OpenSuppliesChest() => OpenChest(SuppliesChest);

    /// <summary>
    /// The chest has to be given before the walk, which finds it among the items by the name of its
    /// icon.
    /// </summary>
    private void OpenChest(int id)
    {
        Give(id);
        Walk("Items", Game.Instance.Items.GetItem(id)!.GetIconSpriteName(), "Use");
    }

    private void UpgradeEquipment()
    {
        Server.With(player => player.GivePiece(SquiresHood, copies: 2));
        WalkFromLord("hi_helmet", "Upgrade");
    }

    private void PlaceSupplies() => WalkFromSupplies("Equip");

    private void UpgradeSupplies() => WalkFromSupplies("Details", "Upgrade");

    private void WalkFromSupplies(params string[] stops)
    {
        Server.With(player =>
        {
            // TryAdd leaves a level that was already reached as it is; only a player without this
            // research gets level 1.
            player.Get<Town>().Researches.TryAdd(ResearchType.SuppliesActiveTime, 1);
            player.GiveSupply(OneOf([.. GearTable.Instance.SupplyIds]), amount: 5);
        });
        WalkFromLord(["supply_slot1", .. stops]);
    }

    private void EditPresets()
    {
        Server.With(player => player.Get<Town>().Researches.TryAdd(ResearchType.EquipmentSkillPreset, 1));
        WalkFromLord("LordPresets");
    }

    private void TeachArenaLord() => WalkFromArenaLord("LordSkills");

    private void DressArenaLord() => WalkFromArenaLord("hi_weapon");

    private void EditArenaPresets() => WalkFromArenaLord("LordPresets");

    /// <summary>
    /// The ticket comes first, since the way leads through Enter Arena. The errand's own stop is
    /// reached only after the troops are chosen and confirmed.
    /// </summary>
    private void WalkFromArenaLord(string stop)
    {
        Give(Play.ArenaTicket);
        Walk("EventsButton", "ArenaEventTitle", "Enter Arena", "AutoSelect", "Continue", stop);
    }

    private void TrainCommander() => WalkFromCommander("Add Experience");

    private void TeachCommander() => WalkFromCommander("SkillsText");

    private void SeekTalentParts() => WalkFromCommander("Talent 1", "Get More Parts");

    private void ExchangeTalentParts()
    {
        Give(CommonUniversalPart, 5);
        WalkFromCommander("Talent 1", "CommanderTalentExchange");
    }

    private void PromoteCommander()
    {
        // The points must be set before the medal is used, as the medal is meant to complete the
        // rank.
        Server.With(BringToLastMedal);
        Give(CommonMedal);
        WalkFromCommander("CommanderPromote", "Use");

        static void BringToLastMedal(Player player)
        {
            var (first, ranks) = (player.Get<Commanders>().Find(1)!, CommanderTable.Instance.Ranks);
            first.AddXp(int.MaxValue);
            // Rank is the index of the next rank's entry, so a commander at the last rank has none
            // and is left alone. If the entry asks for 100 points, he gets 99.
            if (first.Rank < ranks.Length)
                first.RankPoints = ranks[first.Rank].PointsRequired - 1;
        }
    }

    private void WalkFromCommander(params string[] stops)
    {
        // A story may come up before the list of commanders. Then Continue has to work too, or the
        // errand ends here.
        if (Walk("Commanders") && (!_game.Shows("CommanderStoryTitle") || Walk("Continue")))
            Walk(["Commander 1", .. stops]);
    }

    private void Give(int item, int amount = 1) => Server.With(player => player.Get<Inventory>().Give(item, amount));
}
