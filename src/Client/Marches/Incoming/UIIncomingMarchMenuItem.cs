/*
 * Shows one incoming march as a row and decides where a click on it leads. Set has to run first,
 * because the click, GoToMarch and OwnMarch all read the march it stores. Set also settles
 * willCollide, which affects both the wording and the click: a foreign gather march to a tile
 * leads to the map, and any other march opens the details window.
 */
namespace tovo.Marches;

/// <summary>A row of the watchtower's list: where a march is heading, and when it set out.</summary>
public sealed class UIIncomingMarchMenuItem : View
{
    private Label description = null!;
    private Label time = null!;
    private Image icon = null!;
    private IncomingMarch incomingMarch = null!;
    private bool willCollide;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>The player's own march that is bound for the same field; null once he stands there.</summary>
    private PlayerMarchCacheResource? OwnMarch =>
        Manager.PlayerMarchesInfo.FirstOrDefault(march => march.CoordFinish == incomingMarch.TargetCoordinates);

    public void Set(IncomingMarch march)
    {
        incomingMarch = march;
        // Must precede Describe, which reads it to choose the wording.
        willCollide = !march.IsTowardsPlayer && march.MarchType == March.Type.Gather;
        description.Text = Describe(march);
        // TimeLeft minus RealTime is negative by the time already travelled: with 600 seconds in
        // all and 200 left, the march set out 400 seconds ago.
        time.Text = Utils.FormatDate(Clock.UtcNow.AddSeconds(march.TimeLeft - march.RealTime).ToLocalTime());
        // Kinds without a threat icon, such as those returning, keep the sprite the row already
        // has, on a new row the question mark.
        icon.SpriteName = MarchKind.Of(march.MarchType).ThreatIcon ?? icon.SpriteName;
    }

    public void OnClick()
    {
        if (willCollide)
        {
            GoToMarch();
            return;
        }

        var window = Manager.uiWindows.incomingMarchDetails;
        window.Require<UIIncomingMarchDetails>().SetIncomingMarch(incomingMarch);
        UIWindow.Show(window);
    }

    /// <summary>Shows the player's own troops on their way to the same field, or on it.</summary>
    public void GoToMarch() =>
        Manager.GoToMapGridPosition(
            (OwnMarch is { } own ? OwnMarches.PositionOf(own.MarchID) : null) ?? incomingMarch.TargetCoordinates
        );

    protected override Node Build() =>
        Theme
            .CardRow(
                icon = Theme.Icon("icon_question", 112),
                Ui.Column(4, description = Theme.Strong().Plain(), time = Theme.Caption()).Grow(),
                Theme.Icon("arrow_right", 56)
            )
            .OnClick(OnClick);

    private string Describe(IncomingMarch march)
    {
        if (march.IsTowardsPlayer)
            return Localization.Get(
                "IncomingMarchTowardsCastle",
                ("Player", march.IsWonderMarch ? Localization.Get("WonderName") : Game.Instance.User.Name)
            );
        // Needs an own march still under way to that field; otherwise the plain wording is used.
        return willCollide && OwnMarch != null
            ? Localization.Get(
                "AttackTileColisionCourse",
                ("COORDINATES", KingdomsHandler.GetDisplayCoordinatesWithKingdomString(march.TargetCoordinates))
            )
            : Localization.Get("IncomingMarchTowardsTile");
    }
}
