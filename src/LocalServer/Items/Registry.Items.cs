using Zund.LocalServer.Items;

namespace Zund.LocalServer;

public sealed partial class Registry
{
    internal sealed record Effect(Action<ItemUse> Apply, bool Several, Func<Player, string?>? Useless);

    internal Dictionary<(string Category, bool Arena), Effect> ItemEffects { get; } = [];

    /// <summary>Says what using an item of a category does. The use of an item without an effect is refused.</summary>
    /// <param name="several">The effect honours <see cref="ItemUse.Amount"/>; otherwise more than one is refused.</param>
    /// <param name="arena">For the category's arena items, which never get the main game's effect.</param>
    /// <param name="useless">Why the category can do nothing more for a player, so that it is neither used up nor sold.</param>
    public void ItemEffect(
        string category,
        Action<ItemUse> effect,
        bool several = false,
        bool arena = false,
        Func<Player, string?>? useless = null
    ) => ItemEffects.Add((category, arena), new(effect, several, useless));
}
