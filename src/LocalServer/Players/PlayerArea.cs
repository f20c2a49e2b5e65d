/*
 * Keeps the client informed of a player's basic facts and fills them in for a new player. Register
 * sets up the mirrors for gold, power, kill counters and the user record. Populate writes starting
 * values chosen by the seed, while DescribeUser adds this area's part to the record that
 * Player.DescribeUser gathers. Gold and Counters serve both the mirrors and the initial state, so
 * the client gets the same shape from either.
 */
namespace Zund.LocalServer;

/// <summary>The profile, gold and power.</summary>
public sealed class PlayerArea : Area
{
    public override int Order => -100;

    public override void Register(Registry on)
    {
        // Gold and the counters are not mirrored at log-in because DescribeInitialState already
        // carries them.
        on.Mirror("onRefreshGold", player => new { gold = Gold(player) }, atLogIn: false);
        // What is sent stops at 4,294,967,295, the most that 32 unsigned bits hold, though Power
        // itself is a long.
        on.Mirror("onRefreshPower", player => new { power = Math.Min(player.Power, uint.MaxValue) });
        on.Mirror("onRefreshCounters", Counters, atLogIn: false);
        // The watched copy has its power set to 0, so a change of power alone does not send the
        // whole record again; "onRefreshPower" covers that.
        on.Mirror(
            "onRefreshUser",
            player => new { user = player.DescribeUser() },
            atLogIn: false,
            watch: player => player.DescribeUser().Merge(new { power = 0 })
        );
    }

    public override void Populate(Player player, Seed seed)
    {
        var profile = player.Profile;
        profile.Name = seed.Pick($"Heir{1000 + player.Id}", "Rowena", "Leofric");
        profile.CreatedAt = player.Now - seed.Age();
        player.World.Land.Settle(player);
        (profile.Side, profile.AvatarId) = (seed.Pick(0, 1, 1), seed.Pick(101, 102, 103));
        profile.CountryCode = seed.Pick("", "GB", "GB");
        profile.TroopsKilled = seed.Pick(0, 4_200, 1_850_000);
        profile.MonstersKilled = seed.Pick(0, 36, 2_400);

        // These add to the wallet instead of setting it, so populating the same player twice would
        // give him more than the seed's amounts.
        player.Wallet.AddGold(seed.Pick(500, 12_000, 1_000_000));
        foreach (var type in Enum.GetValues<ResourceType>())
            player.Wallet.Add(type, seed.Pick(8_000, 400_000, 250_000_000));
    }

    public override void DescribeUser(Player player, JsonObject user)
    {
        var profile = player.Profile;
        user.Merge(
            new
            {
                player.Id,
                profile.Name,
                profile.X,
                profile.Y,
                k = profile.KingdomId,
                player.Power,
                profile.Side,
                profile.AvatarId,
                profile.CountryCode,
                profile.CreatedAt,
                source = "organic",
            }
        );
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(
            new
            {
                player.Profile.CreatedAt,
                // Left out until there is one, so that the client looks for it.
                countryCode = player.Profile.CountryCode is { Length: > 0 } code ? code : null,
                gold = Gold(player),
                counters = Counters(player),
            }
        );

    /// <summary>
    /// Only power won as a reward belongs here, because Player.Power sums the areas and would count
    /// anything else twice.
    /// </summary>
    public override long Power(Player player) => player.Wallet.RewardPower;

    private static object Gold(Player player) => new { amount = player.Wallet.Gold };

    private static object Counters(Player player) => new { player.Profile.TroopsKilled, player.Profile.MonstersKilled };
}
