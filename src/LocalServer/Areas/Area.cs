namespace Zund.LocalServer;

/// <summary>
/// One part of the game on the server. Every subclass is found and created by itself. An area holds no state:
/// that lives in <see cref="StateOwner.Get{T}"/>, where it is saved and rolled back.
/// </summary>
public abstract class Area
{
    /// <summary>Areas are asked in ascending order, then by name.</summary>
    public virtual int Order => 0;

    /// <summary>Declares routes, timers, mirrors and listeners.</summary>
    public virtual void Register(Registry on) { }

    /// <summary>Adds keys to the configuration, which is the same for all players.</summary>
    public virtual void Configure(JsonObject config) { }

    /// <summary>The same, for keys that depend on the date on which the server starts.</summary>
    public virtual void Configure(JsonObject config, DateTimeOffset now) => Configure(config);

    /// <summary>Runs whenever the server starts: the place to create shared state and world timers that are missing.</summary>
    public virtual void Started(World world) { }

    /// <summary>Gives a player just created this area's share of a seed. Ordinary accounts get <see cref="Seed.New"/>.</summary>
    public virtual void Populate(Player player, Seed seed) { }

    /// <summary>Sets up a player whose save is older than this area. An area that is renamed counts as new.</summary>
    public virtual void Adopt(Player player) => Populate(player, Seed.New);

    /// <summary>
    /// Raises this area's share of a lord to his standing; lords are never populated. It also runs for lords who are
    /// only looked at, so it must be quick, change nothing but him, and use no chance but the standing's.
    /// </summary>
    public virtual void Grow(Player lord, Standing standing) { }

    /// <summary>Adds keys to the user record, which is pushed again whenever it changes.</summary>
    public virtual void DescribeUser(Player player, JsonObject user) { }

    /// <summary>Adds keys to "player" of the initial state; <c>state.Root</c> is the whole message.</summary>
    public virtual void DescribeInitialState(Player player, JsonObject state) { }

    /// <summary>Whether the client gets this area's share of the initial state again as a day begins, UTC.</summary>
    public virtual bool ChangesAtMidnight => false;

    public virtual void DescribePostInit(Player player, JsonObject state) { }

    /// <summary>Runs before the initial state is described. What it pushes arrives after that state.</summary>
    public virtual void LoggedIn(Player player) { }

    /// <summary>This area's share of the player's bonus totals, in percent.</summary>
    public virtual IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) => [];

    /// <summary>Bonuses that count but stay out of the totals, because the client adds them: hero and alliance.</summary>
    public virtual IEnumerable<KeyValuePair<BonusType, float>> ClientAddedBonuses(Player player) => [];

    /// <summary>What all members of an alliance get. When it changes, load them with <c>world.HumansOf(alliance)</c>.</summary>
    public virtual IEnumerable<KeyValuePair<BonusType, int>> AllianceBonuses(World world, int allianceId) => [];

    /// <summary>Whether <see cref="ClientAddedBonuses"/> count for an army only when the lord marches with it.</summary>
    public virtual bool BonusesNeedTheLord => false;

    /// <summary>This area's share of the player's power.</summary>
    public virtual long Power(Player player) => 0;

    /// <summary>Runs for every player that a transaction touched, to catch up with what other areas changed.</summary>
    public virtual void BeforeCommit(Player player) { }
}
