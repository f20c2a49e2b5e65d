/*
 * Shows a wandering monster's level beside a skull icon, reading the level from the cached record
 * each time the plate is shown.
 */
namespace tovo.UI;

/// <summary>The level of a wandering monster.</summary>
public sealed class UIMonsterIdlePlate : UIMapElementPlateComponent
{
    private Label levelLabel = null!;

    public MapMonster? LinkedMonster => field ??= Node.GetInParents<MapMonster>();

    public override void Show(bool show)
    {
        base.Show(show);
        // Without a monster or a cached record the label keeps its former text.
        if (show && LinkedMonster?.CacheResource is { } monster)
            levelLabel.Text = $"{monster.Level}";
    }

    protected override Node Build() =>
        Strip(Ui.Image("icon_skull").Size(32), levelLabel = NameLabel()).Pad(12, 3, 16, 3);
}
