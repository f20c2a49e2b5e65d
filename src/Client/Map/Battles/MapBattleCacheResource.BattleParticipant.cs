/*
 * Reads one side of a fight from the server's JSON and ties it to what stands on the map. Later
 * reports are merged into the same object by Update, which treats zero or empty text as "not told"
 * for most values. Type and MapObjectId together name the fighter: GetMapObject picks the kind of
 * lookup by the type and gives null when nothing is found. ProcessRound then turns the merged
 * figures into a damage text and a new troop count on the march.
 */
namespace tovo.Map;

public partial class MapBattleCacheResource
{
    /// <summary>One side of a fight.</summary>
    public sealed class BattleParticipant(JsonNode json)
    {
        public enum ParticipantType
        {
            /// <summary>
            /// Stands for a type that the report left out or named in a way TypeNamed does not
            /// know; Update lets a later report replace it.
            /// </summary>
            NONE,
            MONSTER,
            ARMY,
            CASTLE,
            RALLY,
            FORT,
            WONDER,
            GATHERING_TILE,
        }

        public ulong ID { get; private set; } = json.ULong("id");

        /// <summary>The id of the march, the monster or the tile's record that fights.</summary>
        public ulong MapObjectId { get; private set; } = json.ULong("fromMarchId", json.ULong("id"));
        /// <summary>
        /// Read through TypeNamed, so a missing or unknown name gives NONE and not an error.
        /// </summary>
        public ParticipantType Type { get; private set; } = TypeNamed(json.Text("type"));
        public int InitialTroopsCount { get; private set; } = json.Int("initialTroopsCount");

        /// <summary>In the round last reported.</summary>
        public int TroopsLost { get; private set; } = json.Int("troopsLostCount");
        /// <summary>
        /// A report without a remaining count is taken as one at full strength: with 500 initial
        /// troops and no other figure, this is 500.
        /// </summary>
        public int TroopsRemaining { get; private set; } =
            json.Int("troopsRemainingCount", json.Int("initialTroopsCount"));

        /// <summary>The id of the tile, not the cell, from which a march set out; 0 when unknown.</summary>
        public uint OriginCellId { get; private set; } = json.UInt("from");
        public uint CommanderId { get; private set; } = json.UInt("commanderId");
        public uint AvatarId { get; private set; } = json.UInt("avatarId");
        public string UserName { get; private set; } = json.Text("userName");
        public string AllianceAcronym { get; private set; } = json.Text("userAllianceAcronym");
        public string CountryCode { get; private set; } = json.Text("countryCode");
        public uint UserId { get; } = json.UInt("userId");
        public uint AllianceId { get; } = json.UInt("userAllianceId");
        /// <summary>
        /// Null when the report has no troops. Update leaves this, UserId and AllianceId alone, so
        /// they stay as the first report gave them.
        /// </summary>
        public TroopsData? Troops { get; } = json.GetValue("troops") is { } troops ? TroopsData.Create(troops) : null;

        public bool IsMarchObject => Type is ParticipantType.ARMY or ParticipantType.RALLY;
        /// <summary>
        /// Defined by exclusion, so a side of type NONE counts as static too.
        /// </summary>
        public bool IsStaticObject => !IsMarchObject && Type != ParticipantType.MONSTER;

        /// <summary>Takes a later report's figures, and keeps what that leaves out.</summary>
        public void Update(BattleParticipant? other)
        {
            // The later report may lack this side; then all that is known of it stays, the last
            // round's losses included.
            if (other == null)
                return;
            ID = other.ID != 0 ? other.ID : ID;
            MapObjectId = other.MapObjectId != 0 ? other.MapObjectId : MapObjectId;
            // The other way round from its neighbours: the first known type wins, and a later
            // report can only fill in NONE.
            Type = Type == ParticipantType.NONE ? other.Type : Type;
            // The initial count yields only to a positive one, but the two round figures after it
            // are taken as they come, since zero losses is a real figure. After a round with 40
            // lost, a report with 0 sets the losses to 0, and ProcessRound shows no damage for it.
            InitialTroopsCount = other.InitialTroopsCount > 0 ? other.InitialTroopsCount : InitialTroopsCount;
            (TroopsLost, TroopsRemaining) = (other.TroopsLost, other.TroopsRemaining);
            OriginCellId = other.OriginCellId != 0 ? other.OriginCellId : OriginCellId;
            CommanderId = other.CommanderId != 0 ? other.CommanderId : CommanderId;
            AvatarId = other.AvatarId != 0 ? other.AvatarId : AvatarId;
            // Texts count as left out when empty, as numbers do when zero.
            UserName = other.UserName != "" ? other.UserName : UserName;
            AllianceAcronym = other.AllianceAcronym != "" ? other.AllianceAcronym : AllianceAcronym;
            CountryCode = other.CountryCode != "" ? other.CountryCode : CountryCode;
        }

        /// <summary>What fights for this side, if the close view shows it.</summary>
        public MapObjectCollisionHelper? GetMapObject() =>
            Type switch
            {
                ParticipantType.MONSTER => MonstersManager.Instance.GetActiveMonsterById(MapObjectId)?.CollisionHelper,
                ParticipantType.CASTLE => OnTile(typeof(CastleCacheResource)),
                ParticipantType.FORT => OnTile(typeof(MonsterFortCacheResource)),
                ParticipantType.WONDER => OnTile(typeof(WonderCacheResource)),
                ParticipantType.GATHERING_TILE => OnTile(typeof(GatheringCacheResource)),
                _ => GetMapMarch()?.CollisionHelper,
            };

        /// <summary>
        /// The type is checked first because ids are shared between kinds of record: a monster's id
        /// must not fetch a march. GetMapObject falls through to this for NONE as well, which
        /// therefore gives null.
        /// </summary>
        public March? GetMapMarch() => IsMarchObject ? MarchManager.Instance.GetMarchById(MapObjectId) : null;

        /// <summary>A record for a march that set out beyond the part of the map that is loaded.</summary>
        public MarchCacheResource CreateMarchResource() =>
            new()
            {
                InitialState = March.State.Battle,
                ID = MapObjectId,
                Troops = Troops,
                CommanderID = CommanderId,
                UserName = UserName,
                AllianceAcronym = AllianceAcronym,
                UserId = (int)UserId,
                AllianceId = (int)AllianceId,
                Owner = MarchCacheResource.OwnerOf((int)UserId, (int)AllianceId),
                CountryCode = CountryCode,
            };

        /// <summary>Shows the round's losses over the side, and takes them off its march.</summary>
        public void ProcessRound(MapObjectCollisionHelper view)
        {
            // Negated because the damage text colours numbers below zero as losses. This comes
            // before the march is looked up, so sides without a march, such as a castle or a
            // monster, show their losses too.
            if (TroopsLost > 0)
                MapManager.Instance.UIHelper.OnDamage(-TroopsLost, view.Node.Position, view.Fighter?.BattlePlate);
            // News of a march's way home can overtake the last round, and also counts those who were but lightly hurt.
            if (GetMapMarch()?.CacheResource is not { } march || march.MarchType.IsReturning())
                return;
            // Set to the reported remainder and not reduced by the losses, so handling the same
            // figures twice leaves the same count.
            march.TroopsCount = TroopsRemaining;
            if (march.MarchType == March.Type.Gather)
                march.MarchType = March.Type.Attack;
        }

        /// <summary>
        /// The match is exact and heeds case: "army" gives ARMY, while "Army" would give NONE.
        /// </summary>
        private static ParticipantType TypeNamed(string name) =>
            name switch
            {
                "monster" => ParticipantType.MONSTER,
                "army" => ParticipantType.ARMY,
                "castle" => ParticipantType.CASTLE,
                "rally" => ParticipantType.RALLY,
                "fort" => ParticipantType.FORT,
                "wonder" => ParticipantType.WONDER,
                "gathering" => ParticipantType.GATHERING_TILE,
                _ => ParticipantType.NONE,
            };

        /// <summary>
        /// Looks by kind of record and id together, since the id alone may fit a tile of another
        /// kind. Null when no such tile is found.
        /// </summary>
        private MapObjectCollisionHelper? OnTile(System.Type record) =>
            MapController.Instance.GetWorldTileByTypeAndObjectID(record, MapObjectId)?.CollisionHelper;
    }
}
