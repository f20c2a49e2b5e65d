using Zund.LocalServer.City;

namespace Zund.LocalServer.Heroes;

/// <summary>A player's presets by slot, from 1. A slot is freed by an item before it is saved again.</summary>
public sealed class SavedPresets
{
    /// <param name="Equipment">Slots by piece id for the lord, but piece ids by slot for the arena's.</param>
    public sealed record LordPreset(string Name, Dictionary<int, int> Equipment, Dictionary<int, int> Skills);

    public sealed record MarchPreset(string Name, TroopSet Troops, bool WithLord);

    public SortedDictionary<int, LordPreset> Lord { get; init; } = [];
    public SortedDictionary<int, LordPreset> Arena { get; init; } = [];
    public SortedDictionary<int, MarchPreset> March { get; init; } = [];
}
