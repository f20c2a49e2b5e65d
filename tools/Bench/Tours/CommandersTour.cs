/*
 * Opens the commanders' screens by direct calls, each set up for the first commander. Only the
 * first trip goes on by taps, from the description through a talent to the screen for more parts.
 */
namespace Zund.Bench;

// The lord leads on the bench, so the commanders' screens have no button there.
internal sealed class CommandersTour : Tour
{
    protected override Stop[][] Own =>
        [
            [
                Show<UIWindowCommanderDescription>(story => story.Setup(First)),
                Tap("Continue"),
                Tap("Talent 1"),
                Tap("Get More Parts"),
            ],
            [Show<UIWindowCommanderTalentConvert>(exchange => exchange.Setup(First, 0))],
            [Show<UIWindowCommanderUpgrade>(upgrade => upgrade.SetupForIncreaseLevel(First))],
            [
                Show<UIWindowCommanderPromoteResult>(result =>
                    result.Setup(UIWindowCommanderPromoteResult.PopupType.CommandePromote, First, 0, 0, 1)
                ),
            ],
        ];

    /// <summary>
    /// Read when a stop opens, and the list must hold at least one commander by then, or the index
    /// throws.
    /// </summary>
    private static Commander First => Game.Instance.CommandersHandler.commanders[0];

    /// <summary>
    /// The screen is shown before it is set up, because setUp works on the instance that Show
    /// returns. The stop takes the type's name.
    /// </summary>
    private static Stop Show<T>(Action<T> setUp)
        where T : BaseScreen => new(typeof(T).Name, () => setUp(Manager.ScreenManager.Show<T>()));
}
