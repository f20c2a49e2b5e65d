namespace tovo.Events;

/// <summary>A prize inside a <see cref="UIGameEventRewardDisplay"/>.</summary>
public sealed class UIGameEventLeaderboardsPrizeDisplay : UIGameEventPrizeListing;
