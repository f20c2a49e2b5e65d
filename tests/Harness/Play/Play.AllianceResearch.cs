using Zund.LocalServer.Alliances;

namespace Zund.Harness;

public sealed partial class Play
{
    public Play OpenAllianceResearch() => OpenAlliance().Tap("AllianceMenuResearch").Wait(1);

    /// <summary>Sets how far the player's alliance has come with a research.</summary>
    /// <param name="missing">The points that the next level still needs; by default all.</param>
    public Play WithAllianceResearch(AllianceResearchType type, int level, long? missing = null)
    {
        Server.With(player =>
        {
            var studies = player.World.Change<Studies>(player.OwnAlliance());
            studies.Researches[(int)type] = new(level);
            if (missing is not null)
                studies.AddPoints((int)type, studies.MissingPoints((int)type) - missing.Value);
        });
        return Wait(0.5);
    }

    /// <summary>Gives the player's alliance the research and the stores that its lords have earned by now.</summary>
    public Play WithLordsResearch()
    {
        Server.With(player => StudiousLords.CatchUp(player.World, player.OwnAlliance()));
        return Wait(0.5);
    }

    /// <summary>Gifts such as allies and monsters bring.</summary>
    public Play WithAllianceGifts(params int[] types)
    {
        Server.With(player => Array.ForEach(types, type => player.GiftAlliance(type)));
        return Wait(0.5);
    }
}
