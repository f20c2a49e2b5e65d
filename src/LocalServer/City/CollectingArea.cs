namespace Zund.LocalServer.City;

/// <summary>Acknowledges the tap on finished work. What it yields was credited when its timer ended.</summary>
public sealed class CollectingArea : Area
{
    public override void Register(Registry on)
    {
        foreach (var work in (string[])["Research", "TrainedTroops", "HealedTroops"])
            on.Route($"city.timersHandler.collect{work}", _ => { });
    }
}
