/*
 * Numbers the titles as the keys of Game.WonderTitles; row colours depend on the order.
 */
namespace tovo.Map;

public enum WonderTitleKind
{
    King = 1,
    Queen,
    Hand,
    Gladiator,
    Palladin,
    Marksman,
    Squire,
    Philosopher,
    Architect,
    Buffoon,
    StableBoy,
    DonkeyHerder,
    Beggar,
    Convict,
    Madman,
    Fool,
    WhippingBoy,
    NotAssigned = 99,
}
