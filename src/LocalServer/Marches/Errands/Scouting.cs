/*
 * Sends a scout to a target and reports what he finds. Begin and Arrive both ask Hindrance, since
 * shields, alliances and holders can change on the way; the first refuses, the second turns back.
 * The price travels as silver in the march's cargo and is cleared only after Spy has reported, so
 * a scout who turns back unloads it into his owner's wallet at home.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Marches;

/// <summary>
/// Spies on a castle, or on the troops that hold a tile. Those spied on learn only who it was. Their watchtower raises the
/// price, but a wonder has none.
/// </summary>
public class Scouting : Errand
{
    public override void Begin(Expedition expedition)
    {
        if (Hindrance(expedition) is { } reason)
            Refuse(reason);
        // In the arena scouting needs no research and costs nothing.
        if (expedition.March.Target.KingdomId == Kingdom.Arena.Id)
            return;
        Require(SkillOf(expedition) > 0, "ServerNeedsScouting");
        // 0 stands for nobody, so the price falls back to that of watchtower level 0.
        var watched = expedition.Site!.Kind == SiteKind.Wonder ? 0 : HolderId(expedition);
        var level = expedition.World.FindSummary(watched)?.WatchtowerLevel ?? 0;
        Pay(expedition, BuildingTable.Of(BuildingType.Watchtower).StatAt(BuildingStat.TotalScout, level));
        expedition.BreakPeace("scout");
    }

    public override void Arrive(Expedition expedition)
    {
        if (Hindrance(expedition) is { } reason)
        {
            expedition.TurnBack(reason);
            return;
        }
        Spy(expedition, expedition.Site!);
        // The price is used up now; left in the cargo, it would be paid back at home.
        expedition.March.Cargo.Clear();
        expedition.GoHome();
    }

    /// <summary>Why the target cannot be scouted; null when it can.</summary>
    protected virtual string? Hindrance(Expedition expedition) =>
        expedition.Site!.Kind == SiteKind.Castle ? expedition.CastleImmunity()
        : HolderId(expedition) is not (> 0 and var holder) ? "ServerNoSuchTarget"
        : expedition.IsFoeOf(holder) ? null
        : "ServerTargetIsAlly";

    /// <summary>He has it with him, and brings it home if he sees nothing. One who is sent elsewhere returns his first pay.</summary>
    private static void Pay(Expedition scout, long silver)
    {
        // The old price goes back first, so it can help to pay the new one: 50 in the wallet and
        // 100 in the purse cover a price of 120 and leave 30.
        var (wallet, purse) = (scout.Owner.Wallet, scout.March.Cargo);
        wallet.Add(purse);
        purse.Clear();
        wallet.Spend(ResourceType.Silver, silver);
        purse[ResourceType.Silver] = silver;
    }

    /// <summary>
    /// A castle's type is its owner's id. Elsewhere it is the first holder's owner, or 0 if nobody
    /// is there.
    /// </summary>
    private static int HolderId(Expedition expedition) =>
        expedition.Site is { Kind: SiteKind.Castle } castle
            ? castle.Type
            : expedition.World.Holders(expedition.March.Target).FirstOrDefault()?.OwnerId ?? 0;

    private static int SkillOf(Expedition expedition) =>
        expedition.March.Target.KingdomId == Kingdom.Arena.Id
            ? Findings.FullSkill
            : expedition.Owner.Get<Town>().LevelOf(ResearchType.Scout);

    private static void Spy(Expedition scout, Site site)
    {
        var (world, target) = (scout.World, scout.World.FindPlayer(HolderId(scout)));
        // The boost does not work in the arena, and a target without a player cannot have it.
        var isHidden = !site.Tile.IsInArena && target?.HasBoost(BoostKind.AntiScout) == true;
        var kind = site.Kind switch
        {
            SiteKind.Castle => BattleTarget.Player,
            SiteKind.Wonder => BattleTarget.Wonder,
            _ => BattleTarget.Gathering,
        };
        scout.Owner.FileReport("scout", Report(isHidden ? null : new Findings(world, SkillOf(scout)).Of(site, target)));
        target?.FileReport("scout", Report(findings: null));
        scout.Owner.Raise(new TargetScouted(site, isHidden));

        // Without findings the defender's part starts empty and gets only his introduction and the
        // wonder's type. Both reports carry the antiscout mark when the boost hid him.
        object Report(JsonObject? findings) =>
            new
            {
                attacker = world.Introduce(scout.March.OwnerId),
                defender = (findings ?? [])
                    .Merge(world.Introduce(target?.Id ?? 0))
                    .Merge(new { type = site.Kind == SiteKind.Wonder ? site.Type : (int?)null }),
                battleAt = site.Tile,
                targetType = $"{kind}",
                antiscout = isHidden ? true : (bool?)null,
            };
    }
}
