namespace Zund.LocalServer.Marches;

/// <summary>Lifts the fog of a cell, which any march does by arriving there.</summary>
public sealed class Exploring : Errand
{
    public override void Begin(Expedition expedition) => expedition.March.TargetPlayerId = 0;

    public override void Arrive(Expedition expedition)
    {
        expedition.Owner.Raise(new CellExplored(expedition.March.Target.Cell));
        expedition.GoHome();
    }
}
