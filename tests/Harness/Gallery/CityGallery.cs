namespace Zund.Harness;

internal static class CityGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void NewPlayer(Play game) => Tour(game);

    [Gallery(Saves.Midgame)]
    public static void Midgame(Play game) => Tour(game);

    [Gallery(Saves.Maxed)]
    public static void Maxed(Play game) => Tour(game);

    private static void Tour(Play game)
    {
        game.Wait(6).Picture();
        game.LookAt(GroundManager.instance.Center, zoom: 43).Picture("Far");
        game.LookAt(game.Building(BuildingsTypes.CASTLE).GetCenterPosition(), zoom: 12).Picture("Near");
        game.LookAt(game.Building(BuildingsTypes.WALLS).GetCenterPosition(), zoom: 14).Picture("Gate");
    }
}
