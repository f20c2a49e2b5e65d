using Zund.LocalServer.Battles;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Reports;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

// Its leader, and what its troops and bonuses let it do.
public sealed partial class Expedition
{
    internal const string Resting = "resting";
    internal const string Marching = "inMarch";

    public Leader? Leader =>
        Commander is { } commander ? new(commander.Level, commander.Id)
        : march.HasLord ? new(Owner.LordLevel())
        : null;

    /// <summary>What its packs still hold.</summary>
    public long FreeLoad => FreeLoadAt(LoadFactor);

    /// <summary>In single precision, as the troop selection counts it: 1.15 times 100 would else be 114.</summary>
    public float LoadFactor => (float)Factor(BonusType.TroopLoad);

    public long FreeLoadAt(float factor)
    {
        var carried = march.Cargo.Values.Sum() + march.Gold * MarchTable.Instance.GoldWeight;
        return Math.Max(0, (long)(factor * march.Troops.Load) - carried);
    }

    private Commanders.Commander? Commander =>
        march.CommanderId is { } id ? Owner.Get<Commanders>().Recruited.Find(commander => commander.Id == id) : null;

    /// <summary>In tiles a second, as the client's previews have it.</summary>
    public double Speed
    {
        get
        {
            var table = MarchTable.Instance;
            var pace =
                march.Type.IsScouting() ? table.ScoutSpeed
                : march.Type.IsTrading() ? table.TradeSpeed
                : Party.SelectMany(member => member.March.Troops.Groups).Min(group => group.Troop.RealSpeed);
            var special = march.Type switch
            {
                MarchType.Gather => BonusType.GatheringMarchSpeed,
                MarchType.AttackMonster or MarchType.ReturningAttackMonster => BonusType.MonsterMarchSpeed,
                _ when march.Type.IsScouting() => BonusType.ScoutMarchSpeed,
                _ when march.Type.IsTrading() => BonusType.TradeMarchSpeed,
                _ => BonusType.None,
            };
            return pace * Factor(BonusType.MarchSpeed, special);
        }
    }

    /// <summary>1 plus those bonuses, with its leader's.</summary>
    public double Factor(params BonusType[] types)
    {
        // Traders always have the lord's bonuses, and scouts while he is at home.
        var withLord = march.HasLord || march.Type.IsTrading() || (march.Type.IsScouting() && Owner.LordIsHome());
        var bonuses = Owner.IsInArena()
            ? Owner.ArenaBonuses(withLord)
            : Owner.EffectiveBonuses(withLord).Concat(Commander?.Bonuses() ?? []);
        return 1 + bonuses.Where(bonus => types.Contains(bonus.Key)).Sum(bonus => bonus.Value) / 100.0;
    }

    public Fighter AsFighter() => Fighters.Of(Owner, march.Troops, Leader);

    /// <summary>Refuses when there is too little. It is given back if the errand ends without a fight.</summary>
    public void PayStamina(int amount)
    {
        Owner.SpendStamina(amount);
        march.StaminaPaid += amount;
    }

    /// <summary>For an errand that no one may begin from behind a shield.</summary>
    /// <param name="reason">The client's word: "attack", "scout", "rally", "joinRally" or "reinforcements".</param>
    /// <param name="against">If not the site at its target.</param>
    public void BreakPeace(string reason, Site? against = null)
    {
        if (Owner.IsInArena())
            return;
        march.IsHostile = true;
        if (Owner.ShieldAge() is not { } age)
            return;
        var site = against ?? Site!;
        var victim = site.Kind == SiteKind.Castle ? site.Type : world.Holders(site.Tile).FirstOrDefault()?.OwnerId;
        Owner.DropPeaceShield();
        Owner.FileReport(
            "shieldDeactivated",
            new
            {
                reason,
                seconds = (int)age.TotalSeconds,
                playerName = world.FindSummary(victim ?? 0)?.Name,
                wonderType = site.Kind == SiteKind.Wonder ? site.Type : (int?)null,
            }
        );
    }

    internal void SetLeaderStatus(string status)
    {
        if (march.HasLord && Owner.IsInArena())
            Owner.Get<ArenaLord>().Status = status;
        else if (march.HasLord)
            Owner.Get<Hero>().Status = status;
        Commander?.Status = status;
    }

    private void RefundStamina()
    {
        Owner.GiveStamina(march.StaminaPaid);
        if (march.Type is MarchType.Rally or MarchType.RallyJoin)
            Owner.FileReport("staminaRefund", new { amount = march.StaminaPaid });
        march.StaminaPaid = 0;
    }
}
