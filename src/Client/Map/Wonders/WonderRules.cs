using static WonderCacheResource;

namespace tovo.Map;

/// <summary>What the wonders' screens ask about a wonder.</summary>
public static class WonderRules
{
    extension(WonderCacheResource wonder)
    {
        public bool IsHeldByMyAlliance =>
            wonder is { KingId: > 0, AllianceID: > 0 } && wonder.AllianceID == Game.Instance.User.AllianceId;

        /// <summary>The wonder in the middle of its kingdom, whose holder is king.</summary>
        public bool IsThrone =>
            KingdomsHandler.GetDisplayGridPosition(wonder.GridPosition) == WarZone.GetCenterDisplayCoordinates();

        public bool HasExpiry => wonder.Status == WonderStatus.PROTECTED || wonder.ExpireAt != DateTime.MinValue;

        public bool HasExpired => wonder.HasExpiry && wonder.ExpireAt <= Game.Instance.CurrentUtcTime;

        /// <summary>Null while it is contested with no end in sight.</summary>
        public string? TimeLeftText =>
            !wonder.HasExpiry ? null
            : wonder.Status == WonderStatus.PROTECTED ? Utils.FormatTimeFriendly(Utils.GetTimeLeft(wonder.ExpireAt))
            : Utils.FormatTime(Utils.GetTimeLeft(wonder.ExpireAt));

        /// <summary>If not, the player has been told why.</summary>
        public bool MayBeRallied()
        {
            if (!RallyChecks.CheckRallyButtonStatus((long)wonder.TileID))
                return false;
            if (wonder.Status == WonderStatus.PROTECTED)
                UINotification.Instance.ShowFailure(
                    "CantAttackUserHasShieldDescription",
                    "CantAttackUserHasShieldTitle"
                );
            return wonder.Status == WonderStatus.CONTESTED;
        }
    }
}
