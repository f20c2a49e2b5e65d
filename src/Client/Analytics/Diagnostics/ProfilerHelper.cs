namespace tovo;

/// <summary>Marks round slow start-up steps, for a profiler to hook.</summary>
public static class ProfilerHelper
{
    public static void BeginProfile(string name) { }

    public static void EndProfile() { }
}
