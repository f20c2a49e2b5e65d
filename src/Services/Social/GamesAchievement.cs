/*
 * Pairs an id with its completion, as IGamesService.LoadAchievements delivers them.
 */
namespace Zund.Services;

public sealed record GamesAchievement(string Id, bool Completed);
