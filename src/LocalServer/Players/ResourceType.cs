/*
 * Names the resources that a Wallet stocks; zero, the enum's default, names none.
 */
namespace Zund.LocalServer;

public enum ResourceType
{
    Stone = 1,
    Wood = 2,
    Iron = 3,
    Food = 4,
    Silver = 5,
}
