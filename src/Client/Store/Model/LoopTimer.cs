using System.Globalization;

namespace tovo.Store;

/// <summary>A pack's countdown that begins anew when the pack is next shown after it has run out. The device remembers it.</summary>
public sealed class LoopTimer(string bundleName, int minutes)
{
    private static DateTime Now => Game.Instance.CurrentUtcTime;
    private string Key => "loop_" + bundleName;

    /// <summary>The end of the stored loop, which may have passed, or else of one that would start now.</summary>
    public DateTime End => (StoredStart() ?? Now).AddMinutes(minutes);

    public bool IsActive => Now < StoredStart()?.AddMinutes(minutes);

    /// <summary>Begins anew if it has run out, and says when it ends.</summary>
    public DateTime Run()
    {
        if (!IsActive)
            Restart();
        return End;
    }

    public void Restart()
    {
        Preferences.SetString(Key, Now.ToString(Utils.ServerDatePattern, CultureInfo.InvariantCulture));
        Preferences.Save();
    }

    private DateTime? StoredStart()
    {
        if (!Preferences.Has(Key))
            return null;
        var start = Utils.GetDateValue(Preferences.GetString(Key));
        if (start == null)
            Log.Error("Date is in wrong format.");
        return start;
    }
}
