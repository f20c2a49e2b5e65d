namespace tovo;

// What only tearing buildings down calls.
public readonly partial struct ConstructRequirements
{
    public bool CanDemolish(int type) => Buildings.GetValueOrDefault(type)?.CanDemolish ?? false;
}
