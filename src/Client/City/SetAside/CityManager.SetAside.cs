/*
 * Passes two calls on to the city's own steps and finds a type's highest building level, where the
 * appended 1 is the floor and keeps Max from throwing on no buildings.
 */
namespace tovo.City;

// What nothing calls now.
public sealed partial class CityManager
{
    public void ResizeCity() => UpdateCityForLevel();

    public void Init() => EnterNormalMode();

    public int GetMaxLevelBuilding(int type) =>
        GetBuildingsOfType(type).Select(item => item.building!.Level).Append(1).Max();
}
