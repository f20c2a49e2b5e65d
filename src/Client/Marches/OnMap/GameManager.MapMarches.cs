namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The march that is selected on the map.</summary>
    public March? LastSelectedMarch
    {
        get;
        set
        {
            if (field.IsAlive())
                field.SetSelected(false, force: false);
            field = value;
            field?.SetSelected(true, force: false);
        }
    }
}
