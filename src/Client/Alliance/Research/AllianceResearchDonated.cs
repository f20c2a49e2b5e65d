/*
 * Holds what the player has donated, the price of gold and the regrowing chances. HoldReply
 * applies a new amount of chances at once and keeps the rest of a reply in the received fields.
 * The time from which chances regrow is kept in Game, so every Chance object shares it.
 */
namespace tovo.Alliances;

/// <summary>The player's own donations of the day.</summary>
public sealed class AllianceResearchDonated(JsonNode? json)
{
    /// <summary>The chances to donate resources. The server counts them in thousandths; they regrow with time.</summary>
    public sealed class Chance
    {
        private const int SecondsPerChance = 1800;
        private const int PartsPerChance = 1000;

        /// <summary>
        /// Read once at construction. Without settings the cap is 0, so no chances are reported.
        /// </summary>
        private readonly int _maxChances = Game.Instance.AllianceResearchSettings?.MaxDonateChances ?? 0;
        private int _serverAmount;

        public Chance(JsonNode? json)
        {
            _serverAmount = json.Int("amount");
            UpdatedAtString = json.Text("updatedAt");
            // A missing date keeps the shared time already in Game.
            UpdatedAt = json.Date("updatedAt") ?? UpdatedAt;
        }

        public string UpdatedAtString { get; }

        /// <summary>
        /// Adds the chances regrown since UpdatedAt to the whole ones, up to the cap. With an
        /// amount of 2500, 2 are whole and the 500 parts count as 900 seconds, so a third is there
        /// after 900 more seconds. The inner Max keeps a clock behind UpdatedAt from taking chances
        /// away.
        /// </summary>
        public int ChanceAmount
        {
            get
            {
                var regrown = Math.Floor(((Now - UpdatedAt).TotalSeconds + CarriedSeconds) / SecondsPerChance);
                return (int)Math.Min(_maxChances, _serverAmount / PartsPerChance + Math.Max(0, regrown));
            }
        }

        /// <summary>The seconds until the next chance.</summary>
        public long RemainingSeconds =>
            SecondsPerChance - (WholeSeconds(Now) - WholeSeconds(UpdatedAt) + CarriedSeconds) % SecondsPerChance;

        /// <summary>
        /// Multiplies before dividing, because integer division first would lose the fraction.
        /// </summary>
        private int CarriedSeconds => _serverAmount % PartsPerChance * SecondsPerChance / PartsPerChance;

        private static DateTime Now => Game.Instance.CurrentUtcTime;

        private static DateTime UpdatedAt
        {
            get => Game.Instance.AllianceResearchDonatedServerUpdatedAt;
            set => Game.Instance.AllianceResearchDonatedServerUpdatedAt = value;
        }

        /// <summary>
        /// Amount and time must change together, or time already counted would be counted again.
        /// </summary>
        public void UpdateServerChance(int newValue)
        {
            UpdatedAt = Now;
            _serverAmount = newValue;
        }

        private static long WholeSeconds(DateTime time) => time.Ticks / TimeSpan.TicksPerSecond;
    }

    public int DonatedPoints { get; set; } = json.Int("researchPoints");

    /// <summary>The price of the next gold donation.</summary>
    public int GoldAmount { get; set; } = json.Int("goldAmount");
    public Chance? DonateChances { get; set; } = json.GetValue("chance") is { } chance ? new(chance) : null;

    // What the latest donation's reply brought, held until the state is validated.
    public JsonNode? ChanceReceived { get; set; }
    public int GoldReceived { get; set; }
    public uint CritValue { get; set; } = 1;

    public void HoldReply(JsonNode reply)
    {
        ChanceReceived = reply.GetValue("chance") ?? ChanceReceived;
        if (reply.GetValue("chance").GetValue("amount") is { } amount)
            DonateChances?.UpdateServerChance(amount.AsInt());
        // A reply without a price keeps the earlier one, whereas a missing multiplier falls back
        // to 1.
        GoldReceived = reply.Int("goldAmount", GoldReceived);
        CritValue = reply.UInt("crit", 1);
    }
}
