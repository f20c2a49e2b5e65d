/*
 * Hands out rising numbers from 1, counted separately for each T.
 */
namespace tovo.UI;

public static class UniqueID<T>
{
    private static int currentUID;

    public static int NextUID => ++currentUID;
}
