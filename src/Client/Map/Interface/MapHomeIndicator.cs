namespace tovo.UI;

/// <summary>While the view is far from the castle: an arrow towards it, the distance, and a tap that leads home.</summary>
public sealed class MapHomeIndicator : View
{
    /// <summary>The heading is from the castle, and the arrow points back.</summary>
    private const int addAngle = 180;

    private Node container = null!;
    private Label distance = null!;
    private int? lastDistanceKm;
    private Vector2? _view;
    private Vector2 _castle;

    /// <summary>Whoever has left a match, or won it, has no castle left in the arena.</summary>
    private static bool HasCastleHere => !TappedTile.InArena || ArenaHelper.Instance.IsAlive;

    public Node arrow { get; } = Ui.Image("map_home_arrow").Size(190).Anchor(Align.Center).Node;

    public void OnUpdateMap(Vector2 gridPos)
    {
        // The map may still be gliding while a new log-in is under way.
        if (!Game.Instance.HasUser)
            return;
        var castle = Game.Instance.User.GridPosition;
        (_view, _castle) = (gridPos, castle);
        var tiles = Vector2.Distance(castle, gridPos);
        container.SetActive(
            HasCastleHere && tiles > MapManager.Instance.GetCurrentControllerDistanceToShowHomeIndicator
        );
        if (!container.Active)
            return;
        arrow.LocalEulerAngles = new Vector3(0, 0, TOVO_Utils.GetDirectionXY(castle, gridPos) + addAngle);
        if (lastDistanceKm == (int)tiles)
            return;
        lastDistanceKm = (int)tiles;
        distance.Text = Localization.Get(
            "KingdomHomeIndicatorText",
            ("DISTANCE", Utils.FormatNumber(lastDistanceKm.Value))
        );
    }

    public void GoToCastle() => MapManager.Instance.GoToCastle();

    protected override void OnEnabled()
    {
        lastDistanceKm = null;
        WhileEnabled(ArenaHelper.PlayerStatusUpdated.Subscribe(Refresh));
    }

    // A teleport moves the castle under a view that stands still.
    protected override void OnUpdate()
    {
        // It would lie over the fight, whose place the player has not chosen.
        container.Opacity(FightCamera.HasInstance && FightCamera.Instance.IsWatching ? 0 : 1);
        if (Game.Instance.HasUser && Game.Instance.User.GridPosition != _castle)
            Refresh();
    }

    private void Refresh()
    {
        if (_view is { } view)
            OnUpdateMap(view);
    }

    // A row is low enough to stay clear of the buttons of a march that the view follows.
    protected override Node Build() =>
        container = Ui.Row(
                0,
                Ui.Stack(arrow, Theme.IconButton("icon_castle", GoToCastle, Tone.Blue, 108).Named("Home")).Size(170),
                Theme.Pill(distance = Theme.Strong().FontSize(28))
            )
            .AlignChildren(Align.Center)
            .Hidden();
}
