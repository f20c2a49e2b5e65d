namespace Zund.LocalServer.Quests;

/// <summary>Something that a player has done, in the words of a quest's requirement. Raise one to have it counted.</summary>
public sealed record Feat(string Type, string What = "", long Amount = 1, int Level = 0);
