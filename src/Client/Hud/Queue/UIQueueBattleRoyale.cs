namespace tovo.UI;

/// <summary>The battle royale's marches and gatherings: a queue without hints or video offers.</summary>
public sealed class UIQueueBattleRoyale : TimerQueue;
