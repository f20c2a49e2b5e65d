/*
 * Describes a ticket that lists only sell, and whose information pairs the title with a text of
 * its own.
 */
namespace tovo.Items;

public sealed class ItemArenaTicket()
    : FixedItem("arena_pass", "ArenaTicketItem", "ArenaTicketItemDescription", 1, ItemsHandler.ItemCategory.Special)
{
    protected override (int, int) LineLengths => (0, 50);

    protected override Fillings Filling => Fillings.OnlyBought;
    protected override (string, string) Information => (GetTitle(), Localization.Get("ArenaTicketItemWhere"));
}
