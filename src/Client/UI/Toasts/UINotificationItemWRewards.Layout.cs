/*
 * Lays out the rewards toast around an empty stack, into which Set puts the grid made here.
 */
namespace tovo.UI;

public sealed partial class UINotificationItemWRewards
{
    protected override Node Build() => ToastFrame.Build(out icon, out title, grid = Ui.Stack(), OnClick);

    /// <summary>
    /// Keys are sprite names, values the texts beside them.
    /// </summary>
    private static Node RewardGrid(Dictionary<string, string> rewards, int columns) =>
        Ui.Grid(columns, 6)
            .With(
                rewards.Select(reward =>
                    Ui.Row(12, Ui.Image(reward.Key).Size(52), Theme.Strong(text: reward.Value).OnDark())
                )
            );
}
