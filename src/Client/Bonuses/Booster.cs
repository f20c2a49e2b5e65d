using System.Globalization;
using static tovo.Boosts.Booster.CustomBoosters;

namespace tovo.Boosts;

/// <summary>The client's mirror of one running boost. The server applies its effect.</summary>
public sealed partial class Booster
{
    private const float LongestTimeLeft = 9999999;

    private static readonly string[] TroopBoosts =
    [
        nameof(troopAttackBooster),
        nameof(troopDefenseBooster),
        nameof(troopHealthBooster),
    ];

    private static readonly string[] TroopDebuffs =
    [
        nameof(troopAttackDebuffBooster),
        nameof(troopDefenseDebuffBooster),
        nameof(troopHealthDebuffBooster),
    ];

    private DateTime m_EndTime = DateTime.MinValue;

    /// <summary>The value names are the booster names that have rules of their own.</summary>
    public enum CustomBoosters
    {
        peaceShield,
        kingdomPassBooster,
        antiscoutBooster,
        troopAttackBooster,
        troopAttackDebuffBooster,
        troopDefenseBooster,
        troopDefenseDebuffBooster,
        troopHealthBooster,
        troopHealthDebuffBooster,
    }

    public Booster(JsonNode? node, string boosterName)
    {
        BoosterName = boosterName;
        UpdateBooster(node);
    }

    public Booster(uint seconds, uint bonusValue, string boosterName)
    {
        BoosterName = boosterName;
        SetupBooster(seconds, bonusValue);
    }

    /// <summary>A permanent boost.</summary>
    public Booster(uint bonusValue, string boosterName) =>
        (BonusValue, BoosterName, IsPermanent) = (bonusValue, boosterName, true);

    /// <summary>Names the boost's kind, its sprite and the stem of its terms.</summary>
    public string BoosterName { get; }
    public uint BonusValue { get; private set; }
    public bool IsPermanent { get; private set; }

    /// <summary>Whole seconds; -1 for a permanent boost.</summary>
    public int TimeLeft =>
        IsPermanent ? -1 : (int)Math.Clamp((float)(m_EndTime - Now).TotalSeconds, 0, LongestTimeLeft);

    public bool Expired => TimeLeft == 0;
    public string TimeLeftString => IsPermanent ? Localization.Get("CastleSkinPermanent") : Utils.FormatTime(TimeLeft);

    public bool IsPeaceShield => BoosterName == nameof(peaceShield);
    public bool IsKingdomPassBooster => BoosterName == nameof(kingdomPassBooster);

    private static DateTime Now => Game.Instance.CurrentUtcTime;

    /// <summary>A boost without a strength, for a pass, skin, builder or supply. With no end it is permanent.</summary>
    public static Booster Until(DateTime? end, string name) =>
        end is { } date ? new(Utils.GetTimeLeft(date), 0, name) : new(0, name);

    /// <summary>The boosts that cannot run beside the named one: the rest of its family, and anti-scout.</summary>
    public static IReadOnlyList<string> RivalsOf(string name) =>
        name switch
        {
            nameof(antiscoutBooster) => [.. TroopBoosts, .. TroopDebuffs],
            _ when TroopBoosts.Contains(name) => [.. TroopBoosts.Except([name]), nameof(antiscoutBooster)],
            _ when TroopDebuffs.Contains(name) => [.. TroopDebuffs.Except([name]), nameof(antiscoutBooster)],
            _ => [],
        };

    public void UpdateBooster(JsonNode? node)
    {
        const DateTimeStyles utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

        // A date that cannot be read leaves the earliest one, so the boost counts as expired.
        if (node.Has("finishAt"))
            DateTime.TryParseExact(
                node.Text("finishAt"),
                Utils.ServerDatePattern,
                CultureInfo.InvariantCulture,
                utc,
                out m_EndTime
            );
        BonusValue = node.UInt("bonus", BonusValue);
    }

    /// <summary>Lengthens a running boost, or starts an ended one from now.</summary>
    public void SetupBooster(uint seconds, uint bonusValue)
    {
        var start = m_EndTime == DateTime.MinValue || Expired ? Now : m_EndTime;
        (m_EndTime, BonusValue, IsPermanent) = (start.AddSeconds(seconds), bonusValue, false);
    }

    /// <summary>Appends this boost to a list, in place of any other of its name.</summary>
    internal void ReplaceIn(List<Booster> boosts)
    {
        boosts.RemoveAll(boost => boost.BoosterName == BoosterName);
        boosts.Add(this);
    }
}
