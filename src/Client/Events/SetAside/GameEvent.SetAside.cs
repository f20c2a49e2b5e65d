namespace tovo.Events;

// What nothing calls now.
public abstract partial class GameEvent
{
    public void ModifyFinishDate(DateTime finishDate) => FinishDate = finishDate;
}
