namespace tovo;

// No key of the configuration sets these, so they are false for every type.
public sealed partial class BuildingData
{
    public bool CanDemolish { get; init; }
    public bool CanMove { get; init; }
    public bool CanBuildMoreThanOne { get; init; }
}
