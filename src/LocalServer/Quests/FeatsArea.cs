/*
 * Listens for what other areas announce and turns it into feats, which it raises on the player so
 * that listeners such as the city quests can add them up. Register subscribes once per event type
 * through the local Count, and a mapping that returns null raises nothing. The type words given
 * here must equal those of the goals, because Goal.Counts compares them as plain strings.
 */
using Zund.LocalServer.Accounts;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Monsters;
using Zund.LocalServer.Store;
using Zund.LocalServer.Troops;

namespace Zund.LocalServer.Quests;

/// <summary>Turns what the other areas announce into <see cref="Feat"/>s. Lords have no quests.</summary>
public sealed class FeatsArea : Area
{
    public override void Register(Registry on)
    {
        Count<BuildingFinished>(built => BuildingTable.Of(built.Type).IsDecoration ? null : new("upgrade"));
        Count<ResearchFinished>(_ => new("research"));
        // The tier travels as the feat's level, so a batch of 50 at tier 3 adds 50 to a goal that
        // asks for tier 2, and nothing to one that asks for tier 4.
        Count<TroopsTrained>(batch => new("train", Goal.WordFor(batch.Troop.Type), batch.Amount, batch.Troop.Tier));
        Count<TroopsHealed>(healed => new("heal", Amount: healed.Troops.Total));
        Count<ItemUse>(use => new("useItem", use.Item.Category, use.Amount));
        Count<SecretGiftOpened>(_ => new("secretGift"));
        Count<MarketDealMade>(_ => new("blackMarket"));
        Count<AllianceGiftOpened>(_ => new("collect", "allianceGift"));
        Count<AddressRegistered>(_ => new(Goal.Miscellaneous, Goal.Email));
        Count<AllianceJoined>(_ => new(Goal.Miscellaneous, Goal.Alliance));
        Count<AllyHelped>(_ => new("help"));

        Count<FieldGathered>(Gathered);
        Count<CellExplored>(_ => new("explore"));
        Count<VillageVisited>(_ => new("visitVillage"));
        Count<TargetScouted>(_ => new("scout"));
        Count<ResourcesDelivered>(_ => new("trade"));
        Count<CastlePlundered>(_ => new("plunder"));
        Count<RallyCalled>(_ => new("rally"));
        Count<MonsterDefeated>(kill => new("destroy", "monster", Level: kill.Level));
        Count<FortDefeated>(fort => new("destroy", "monsterFort", Level: fort.Level));

        void Count<T>(Func<T, Feat?> featOf) =>
            on.Event<T>(
                (player, happened) =>
                {
                    if (!player.IsLord && featOf(happened) is { } feat)
                        player.Raise(feat);
                }
            );
    }

    /// <summary>
    /// A field's type shares its numbers with ResourceType, which is why it can be cast. Gold
    /// fields are ruled out first, and a number without a resource gives null, so neither counts as
    /// gathering.
    /// </summary>
    private static Feat? Gathered(FieldGathered haul) =>
        haul.Field.Type != Site.GoldField && Enum.IsDefined((ResourceType)haul.Field.Type)
            ? new("gather", Goal.WordFor((ResourceType)haul.Field.Type), haul.Amount)
            : null;
}
