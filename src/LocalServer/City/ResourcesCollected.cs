/*
 * Carries one resource type and the amount collected of it.
 */
namespace Zund.LocalServer.City;

public sealed record ResourcesCollected(ResourceType Type, long Amount);
