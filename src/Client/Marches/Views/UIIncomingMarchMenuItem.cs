/*
 * Shows one incoming march as a row with an icon, a line of text and a time. Build makes the
 * labels and the icon that Set fills, so Set needs a row that has been built. The wording comes
 * from Describe and the sprite from IconOf; a click only brings up the coming-soon notification.
 */
namespace tovo.Marches;

/// <summary>A row of the watchtower's list: where a march is heading, and when it set out.</summary>
public sealed class UIIncomingMarchMenuItem : View
{
    private Label description = null!;
    private Label time = null!;
    private Image icon = null!;

    /// <summary>
    /// Null stands for a type without a sprite of its own, and Set then leaves the icon as it is.
    /// </summary>
    public static string? IconOf(March.Type type) =>
        type switch
        {
            March.Type.Attack or March.Type.Gather => "watchtower_attack_icon",
            March.Type.Scout => "watchtower_scout_icon",
            March.Type.Trade => "watchtower_trade_icon",
            March.Type.Rally => "watchtower_offensive_rally_icon",
            March.Type.RallyJoin => "watchtower_defensive_rally_icon",
            March.Type.Reinforce => "watchtower_reinforcements",
            _ => null,
        };

    public void Set(IncomingMarch march)
    {
        description.Text = Describe(march);
        // Goes back from now by the part already travelled: with 40 seconds left of a RealTime of
        // 100, it shows the local time of 60 seconds ago.
        time.Text = $"{Clock.UtcNow.AddSeconds(march.TimeLeft - march.RealTime).ToLocalTime()}";
        icon.SpriteName = IconOf(march.MarchType) ?? icon.SpriteName;
    }

    protected override Node Build() =>
        Theme
            .CardRow(
                icon = Theme.Icon("icon_question", 112),
                Ui.Column(4, description = Theme.Strong().Plain(), time = Theme.Caption()).Grow(),
                Theme.Icon("icon_next")
            )
            // TODO(marches): open the march's details, or GoToMarch when it is a gathering on a collision course
            .OnClick(GameManager.Instance.ShowComingSoonNotification);

    private static string Describe(IncomingMarch march)
    {
        var user = Game.Instance.User;
        if (march.IsWonderMarch)
            return Localization.Get("IncomingMarchTowardsCastle", ("Player", Localization.Get("WonderName")));
        // A march without coordinates counts as one on the player's own castle. This test precedes
        // the one for gathering, so the collision text is left for tiles elsewhere.
        if (!march.HasTargetCoordinates || march.TargetCoordinates == user.GridPosition)
            return Localization.Get("IncomingMarchTowardsCastle", ("Player", user.Name));
        return march.MarchType == March.Type.Gather
            ? Localization.Get(
                "AttackTileColisionCourse",
                ("COORDINATES", KingdomsHandler.GetDisplayCoordinatesWithKingdomString(march.TargetCoordinates))
            )
            : Localization.Get("IncomingMarchTowardsTile");
    }
}
