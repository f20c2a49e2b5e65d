namespace tovo.Troops;

// What nothing calls now.
public abstract partial class QueueTimer
{
    public bool isHelpRequested() => this is HelpableTimer { HelpsRequested: > 0 };
}
