using Zund.LocalServer.City;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>
    /// Sends the march whose troop selection is open, under the lord or a commander, with the troops that it proposes.
    /// A rally musters for five minutes. A question about the peace shield is left to the caller.
    /// </summary>
    public Play SendMarch()
    {
        WaitUntil(() => Shows("Start March") || Shows("Rally Time 5")).Wait(0.5);
        if (Shows("Rally Time 5"))
            Tap("Rally Time 5");
        if (!Game.Instance.MultipleHeroesEnabled)
            Tap("AutoSelect");
        return Tap("Start March").Wait(1);
    }

    /// <summary>Sends so many troops of one kind from the older selection, which is open.</summary>
    public Play SendMarch(int count, int tier = 1, int kind = 1, bool withLord = false)
    {
        ShouldShow("Start March");
        if (Shows("Rally Time 5"))
            Tap("Rally Time 5");
        if (withLord)
            Tap("Lord Toggle");
        var isWarned = Shows("Lord Stays Home");
        ChooseTroops($"{count}", tier, kind).Tap("Start March");
        return (isWarned ? Tap("Ok") : this).Wait(1);
    }

    /// <summary>Types a count into a row of the older selection.</summary>
    public Play ChooseTroops(string count, int tier = 1, int kind = 1) =>
        Tap("Count", beside: $"{9 - tier}_{kind}").Type(count).Press(Key.Enter);

    /// <summary>Opens the troop selection for a tile, as the main button of its popup does.</summary>
    public Play SelectTroopsFor(Vector2 tile)
    {
        MilitaryManager.ShowAttackWindow(new MarchTarget(tile, LookAtTile(tile).MapTile(tile).CacheResource));
        return ShouldShow("Start March").Wait(0.5);
    }

    public Play ResearchMarchPresets(int slots)
    {
        Server.With(player => player.Get<Town>().Researches[ResearchType.MarchPreset] = slots);
        return Wait(1);
    }

    public Play OpenMarchPresets() => Tap("MoreButton").Tap("BarracksMarchPresets").Wait(1);
}
