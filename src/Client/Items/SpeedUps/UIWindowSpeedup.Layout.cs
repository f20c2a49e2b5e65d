/*
 * Puts the timer above the list and assigns both fields, which the screen's other methods need.
 */
namespace tovo.UI;

public sealed partial class UIWindowSpeedup
{
    protected override Node Build() =>
        Theme.Screen(
            "SpeedUps",
            Close,
            TimerDisplay = Node.With<UISpeedupQueueTimer>(),
            _uiSpeedUpItemsHelper = Node.With<UISpeedUpItemsHelper>().Grow()
        );
}
