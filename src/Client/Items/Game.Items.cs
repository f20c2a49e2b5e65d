/*
 * Gives each Game one ItemsHandler, created with it and not replaceable, as the property has no
 * setter.
 */
namespace tovo.Core;

public partial class Game
{
    public ItemsHandler Items { get; } = new();
}
