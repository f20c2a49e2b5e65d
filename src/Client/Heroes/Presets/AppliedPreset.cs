namespace tovo.Heroes;

/// <summary>The preset that a lord was last given, as this device remembers it. Any change by hand forgets it.</summary>
public static class AppliedPreset
{
    public static bool Is(GameType lord, int slot) =>
        Preferences.Has(KeyOf(lord)) && Preferences.GetInt(KeyOf(lord)) == slot;

    public static void Remember(GameType lord, int slot) => Preferences.SetInt(KeyOf(lord), slot);

    public static void Forget(GameType lord) => Preferences.Delete(KeyOf(lord));

    private static string KeyOf(GameType lord) => lord == GameType.MainGame ? "PresetIndex" : "PresetIndexArena";
}
