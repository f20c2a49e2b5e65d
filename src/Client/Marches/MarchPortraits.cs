namespace tovo.Marches;

public static class MarchPortraits
{
    /// <summary>The commander's portrait, or else the picture of an army without one.</summary>
    public static string Of(uint commanderId) =>
        ((string[])[Commander.GetSmallImagePath(commanderId), Commander.GetSmallImagePath(0)]).FirstOrDefault(
            name => Sprites.TryGet(name, out _),
            "emblem_army"
        );
}
