namespace tovo.Troops;

// What nothing calls now.
public abstract partial class QueueTimer
{
    public virtual bool isHelpRequested() => false;
}
