namespace tovo.UI;

/// <summary>Tells the player how his own fight has ended, and what it has cost and brought.</summary>
public sealed class MapBattleOutcome : MapBattleUIElement
{
    private const int SpoilsInARow = 3;
    private const int MostSpoils = 2 * SpoilsInARow;
    private const float Width = 520;
    private const float Gap = 16;

    /// <summary>The name under an army's feet.</summary>
    private const float NameHeight = 70;

    private FightEnd _end = null!;
    private float _scale;
    private Node _emblem = null!;
    private Image _smallEmblem = null!;
    private Node _heading = null!;
    private Node _victory = null!;
    private Node _defeat = null!;
    private Label _title = null!;
    private Losses _own = null!;
    private Losses _foe = null!;
    private Node _spoils = null!;
    private Node _inItems = null!;

    private Vector3 Place => MapController.Instance.MapParent.LocalToWorld(_end.Scene.Middle);

    protected override float Seconds => 5;
    protected override float Rise => 0;

    /// <param name="spoils">Null until the report has come.</param>
    public void Show(FightEnd end, FightSpoils? spoils)
    {
        var hasWon = spoils?.HasWon ?? end.PlayerHasWon == true;
        _victory.SetActive(hasWon);
        _defeat.SetActive(!hasWon);
        _smallEmblem.SpriteName = hasWon ? "battle_victory" : "battle_defeat";
        (_title.Term, _title.Color) = hasWon ? ("Victory", Palette.BrightGold) : ("Defeat", Palette.BrightDanger);
        _own.Show(spoils?.Own ?? end.Losses.Own);
        _foe.Show(spoils?.Foe ?? end.Losses.Foe);
        _spoils.DestroyChildren();
        if (spoils is { Xp: > 0 })
            AddSpoil("xp_l", spoils.Xp);
        foreach (var (sprite, amount) in spoils?.Loot.Take(MostSpoils) ?? [])
            AddSpoil(sprite, amount);
        _spoils.SetActive(_spoils.ChildCount > 0);
        _inItems.SetActive(spoils is { IsInItems: true, Loot.Count: > 0 });

        (_end, _scale) = (end, FightCamera.Scale);
        Show(Place, FindRoom());
    }

    protected override void OnUpdate()
    {
        // Nobody can read it under a page, such as that of a new level.
        if (MarchManager.MayFollow)
            Life?.Play();
        else
            Life?.Pause();
        // A short fight can be over while the view is still gliding in on it.
        if (_scale == FightCamera.Scale)
            return;
        _scale = FightCamera.Scale;
        Shift = FindRoom();
    }

    protected override Node Build() =>
        Ui.Column(
                -44,
                _emblem = Ui.Stack(
                        _victory = Ui.Stack(
                            Theme.Rays(340).Tint(Palette.BrightGold).Opacity(0.8f),
                            Theme.Icon("battle_victory", 160)
                        ),
                        _defeat = Theme.Icon("battle_defeat", 140)
                    )
                    .Size(160)
                    .SortAt(SortingOrder.Hud + 2),
                Theme
                    .Slate(
                        Ui.Column(
                            2,
                            _heading = Ui.Row(
                                12,
                                _smallEmblem = Theme.Icon(size: 84).Hidden(),
                                _title = Theme.Outlined().FontSize(72).OneLine()
                            ),
                            (_own = new Losses("YourArmy")).Rows,
                            (_foe = new Losses("EnemyArmy")).Rows,
                            _spoils = Ui.Grid(SpoilsInARow, 8).Margin(top: 8),
                            _inItems = Theme.Caption("SpoilsInItems").Centered()
                        )
                    )
                    .Pad(24, 8, 24, 20)
                    .Width(Width)
            )
            .AlignChildren(Align.Center)
            // In a small window there may be no place that the timers leave free.
            .SortAt(SortingOrder.Hud + 1);

    private static string Signed(long amount) => (amount < 0 ? "-" : "+") + Utils.FormatNumberKilo(Math.Abs(amount));

    private void AddSpoil(string? sprite, long amount) =>
        _spoils.With(
            Theme
                .IconAmount(Theme.Icon(sprite, 42), Theme.Strong(text: Signed(amount)).FontSize(28).Tint(Palette.Cream))
                .OnDark()
        );

    /// <summary>
    /// From the fight's middle to a place over it or under it, or else beside it, that hides neither side. It lies on the
    /// screen if the fight does.
    /// </summary>
    private Vector2 FindRoom()
    {
        var (middle, fight) = (MapController.Instance.MapCamera.WorldToScreen(Place).AsVector2(), _end.Scene.ScreenBox);
        PutEmblem(besideTitle: false);
        if (!Screen.Rect.Contains(middle))
            return new(fight.Center.X, fight.Top + Node.Widget.Size.Y / 2 + Gap);

        var (free, clear) = (FightRoom.Free.Shift(-middle), FightRoom.Clear.Shift(-middle));
        return FindRoom(fight, clear, besideTitle: false)
            ?? FindRoom(fight, clear, besideTitle: true)
            ?? FindRoom(fight, free, besideTitle: false)
            ?? Nearest(fight, free);
    }

    private Vector2? FindRoom(Rect fight, Rect free, bool besideTitle)
    {
        PutEmblem(besideTitle);
        var half = Node.Widget.Size / 2;
        var (least, most) = (free.Min + half, free.Max - half);
        var x = Near(fight.Center.X, least.X, most.X);
        var (over, under) = (fight.Top + half.Y + Gap, fight.Y - half.Y - NameHeight);
        var (left, right) = (fight.X - half.X - Gap, fight.Right + half.X + Gap);
        var places = new List<Vector2>();
        if (over <= most.Y)
            places.Add(new(x, over));
        if (under >= least.Y)
            places.Add(new(x, under));
        foreach (var beside in (float[])[right, left])
            if (beside >= least.X && beside <= most.X)
                places.AddRange(new(beside, Near(0, least.Y, most.Y)), new(beside, most.Y), new(beside, least.Y));
        return places.Count == 0 ? null : LeastHidden(places);
    }

    /// <summary>
    /// Counts the castles that a mark there would hide, the player's army and the results of his other fights. The box is that
    /// from the fight's middle.
    /// </summary>
    private int HiddenUnder(Rect box)
    {
        var camera = MapController.Instance.MapCamera;
        box = box.Shift(camera.WorldToScreen(Place).AsVector2());
        var castles = MapController.Instance.usedTiles.Count(tile =>
            tile.CacheResource is CastleCacheResource && ((IFighter)tile).ScreenBox(camera).Overlaps(box)
        );
        var results = Node.Parent!.GetAllInChildren<MapBattleOutcome>()
            .Count(other => other != this && other.Box.Overlaps(box));
        return castles + results + (WayHome(camera)?.Overlaps(box) == true ? 1 : 0);
    }

    /// <summary>What the player's army passes while the mark shows. It sets out from the place that was fought for.</summary>
    private Rect? WayHome(Camera camera)
    {
        // The view may still glide while a new log-in begins.
        if (!Game.Instance.HasUser || _end.OwnArmy is not { CollisionHelper.Fighter: { } figures } army)
            return null;
        var (from, home) = (OnScreen(_end.Record.GridPosition), OnScreen(Game.Instance.User.GridPosition));
        var box = figures.ScreenBox(camera);
        box = box.Shift(from - box.Center);
        return box.Union(box.Shift((home - from) * Math.Min(1, Seconds / army.TotalTime)));

        Vector2 OnScreen(Vector2 tile) =>
            camera
                .WorldToScreen(MapController.Instance.MapParent.LocalToWorld(MapHelper.GridToWorld(tile)))
                .AsVector2();
    }

    /// <summary>Beside the title it is small, and both fit between the timers and the offers.</summary>
    private void PutEmblem(bool besideTitle)
    {
        _emblem.SetActive(!besideTitle);
        _smallEmblem.SetActive(besideTitle);
        _heading.Align(Align.Center).Margin(top: besideTitle ? 0 : 20, bottom: 4);
    }

    /// <summary>Where it hides some of the fight wherever it lies, it at least lies on no castle.</summary>
    private Vector2 Nearest(Rect fight, Rect free)
    {
        var half = Node.Widget.Size / 2;
        var (least, most) = (free.Min + half, free.Max - half);
        var near = Near(fight.Center.X, least.X, most.X);
        return LeastHidden([new(near, most.Y), new(near, least.Y), .. Beside(most.X), .. Beside(least.X)]);

        Vector2[] Beside(float x) => [new(x, most.Y), new(x, least.Y)];
    }

    private Vector2 LeastHidden(IEnumerable<Vector2> places)
    {
        var half = Node.Widget.Size / 2;
        return places.MinBy(place => HiddenUnder(Rect.FromCorners(place - half, place + half)));
    }

    /// <summary>The nearest value that is no less than the least, and if there is room no more than the most.</summary>
    private static float Near(float wanted, float least, float most) =>
        Math.Clamp(wanted, least, Math.Max(least, most));

    /// <summary>What a side has lost, and if there are any, those whom the fight counted too, though they live.</summary>
    private sealed class Losses
    {
        private readonly Label _lost = Theme.Strong().OneLine();
        private readonly Label _slightlyWounded = Theme.Caption();
        private readonly Node _row;

        public Losses(string side)
        {
            _row = Ui.Row(10, Theme.Caption("TroopsSlightlyWounded").OneLine().Grow(), _slightlyWounded);
            Rows = Ui.Column(-4, Ui.Row(10, Theme.Strong(side).OneLine().Grow(), _lost), _row);
        }

        public Node Rows { get; }

        public void Show(FightLosses losses)
        {
            _lost.Text = losses.Lost == 0 ? "0" : $"-{Utils.FormatNumber(losses.Lost)}";
            _lost.Color = losses.Lost == 0 ? Palette.Cream : Palette.BrightDanger;
            _slightlyWounded.Text = Utils.FormatNumber(losses.SlightlyWounded);
            _row.SetActive(losses.SlightlyWounded > 0);
        }
    }
}
