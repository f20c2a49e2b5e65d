namespace Zund.LocalServer;

public sealed partial class Registry
{
    internal sealed record Deed(TimeSpan Every, Among Among, Action<Player, Player> Act);

    internal OrderedDictionary<string, Deed> Deeds { get; } = [];

    /// <summary>
    /// Something that a lord does now and then, for each human who is online and only then. It is a transaction of its
    /// own, so a refusal undoes just this deed.
    /// </summary>
    /// <param name="name">Lets a scenario ask for it: <c>game.Lord("Aldric").Does(name)</c>.</param>
    /// <param name="every">The mean time between two.</param>
    /// <param name="among">The lords from whom one is drawn.</param>
    /// <param name="act">Gets the lord, and then the human who should notice.</param>
    public void LordDeed(string name, TimeSpan every, Among among, Action<Player, Player> act) =>
        Deeds.Add(name, new(every, among, act));
}
