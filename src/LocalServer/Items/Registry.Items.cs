using Zund.LocalServer.Items;

namespace Zund.LocalServer;

public sealed partial class Registry
{
    internal Dictionary<(string Category, bool Arena), (Action<ItemUse> Apply, bool Several)> ItemEffects { get; } = [];

    /// <summary>Says what using an item of a category does. The use of an item without an effect is refused.</summary>
    /// <param name="several">The effect honours <see cref="ItemUse.Amount"/>; otherwise more than one is refused.</param>
    /// <param name="arena">For the category's arena items, which never get the main game's effect.</param>
    public void ItemEffect(string category, Action<ItemUse> effect, bool several = false, bool arena = false) =>
        ItemEffects.Add((category, arena), (effect, several));
}
