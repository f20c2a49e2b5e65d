namespace tovo.Tutorial;

/// <summary>Does its work on entering, and finishes.</summary>
public abstract class InstantAction : StateAction
{
    protected abstract void Apply();

    protected sealed override void OnEnter()
    {
        Apply();
        Finish();
    }
}
