namespace tovo.UI;

/// <summary>Tells the player how his own fight has ended, and what it has cost and brought.</summary>
public sealed class MapBattleOutcome : MapBattleUIElement
{
    private const int SpoilsInARow = 3;
    private const int MostSpoils = 2 * SpoilsInARow;
    private const float Width = 520;
    private const float Gap = 16;

    /// <summary>Down to here the timers reach nearly across an upright window. That of the way home is yet to come.</summary>
    private const float TimersFoot = 424;

    /// <summary>The name under an army's feet.</summary>
    private const float NameHeight = 70;

    private Node _emblem = null!;
    private Image _smallEmblem = null!;
    private Node _heading = null!;
    private Node _victory = null!;
    private Node _defeat = null!;
    private Label _title = null!;
    private Label _ownLosses = null!;
    private Label _foeLosses = null!;
    private Node _spoils = null!;

    /// <summary>What the HUD takes up at the edges.</summary>
    private static Insets HudRoom => Screen.IsWide ? new(460, 130, 330, 230) : new(310, 250, 190, 425);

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
        _ownLosses.Text = Lost(spoils?.OwnLosses ?? end.Losses.Own);
        _foeLosses.Text = Lost(spoils?.FoeLosses ?? end.Losses.Foe);
        _spoils.DestroyChildren();
        if (spoils is { Xp: > 0 })
            AddSpoil("xp_l", spoils.Xp);
        foreach (var (sprite, amount) in spoils?.Loot.Take(MostSpoils) ?? [])
            AddSpoil(sprite, amount);
        _spoils.SetActive(_spoils.ChildCount > 0);

        var map = MapController.Instance;
        var place = map.MapParent.LocalToWorld(end.Scene.Middle);
        Show(place, FindRoom(map.MapCamera.WorldToScreen(place).AsVector2(), end.Scene.Box));
    }

    protected override Node Build() =>
        Ui.Column(
                -14,
                _emblem = Ui.Stack(
                        _victory = Ui.Stack(
                            Theme.Rays(340).Tint(Palette.BrightGold).Opacity(0.8f),
                            Theme.Icon("battle_victory", 160)
                        ),
                        _defeat = Theme.Icon("battle_defeat", 140)
                    )
                    .Size(160),
                _heading = Ui.Row(
                        12,
                        _smallEmblem = Theme.Icon(size: 96).Hidden(),
                        _title = Theme.Outlined().FontSize(80).OneLine()
                    )
                    .Margin(bottom: 18),
                Theme
                    .Slate(
                        Ui.Column(
                            2,
                            Losses("YourArmy", out _ownLosses),
                            Losses("EnemyArmy", out _foeLosses),
                            _spoils = Ui.Grid(SpoilsInARow, 8).Margin(top: 8)
                        )
                    )
                    .Pad(24, 14)
                    .Width(Width)
            )
            .AlignChildren(Align.Center)
            // In a small window there may be no place that the timers leave free.
            .SortAt(SortingOrder.Hud + 1);

    private static Node Losses(string term, out Label losses) =>
        Ui.Row(10, Theme.Strong(term).OneLine().Grow(), losses = Theme.Strong().Tint(Palette.BrightDanger).OneLine());

    private static string Lost(long troops) => troops == 0 ? "0" : $"-{Utils.FormatNumber(troops)}";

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
    private Vector2 FindRoom(Vector2 middle, Rect fight)
    {
        PutEmblem(besideTitle: false);
        if (!Screen.Rect.Contains(middle))
            return new(fight.Center.X, fight.Top + Node.Widget.Size.Y / 2 + Gap);

        var free = HudRoom.Shrink(Screen.Rect).Shift(-middle);
        var underTimers = Screen.IsWide
            ? free
            : free with
            {
                Height = Screen.Rect.Top - TimersFoot - middle.Y - free.Y,
            };
        return FindRoom(fight, underTimers, besideTitle: false)
            ?? FindRoom(fight, underTimers, besideTitle: true)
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
        return over <= most.Y ? new(x, over)
            : under >= least.Y ? new(x, under)
            : right <= most.X ? new(right, Near(0, least.Y, most.Y))
            : left >= least.X ? new(left, Near(0, least.Y, most.Y))
            : null;
    }

    /// <summary>Beside the title it is small, and both fit between the timers and the offers.</summary>
    private void PutEmblem(bool besideTitle)
    {
        _emblem.SetActive(!besideTitle);
        _smallEmblem.SetActive(besideTitle);
        // The letters begin well under the top of their line.
        _heading.Align(besideTitle ? Align.Left : Align.Center).Margin(top: besideTitle ? -16 : 0, bottom: 18);
    }

    private Vector2 Nearest(Rect fight, Rect free)
    {
        var half = Node.Widget.Size / 2;
        return new(Near(fight.Center.X, free.X + half.X, free.Right - half.X), free.Top - half.Y);
    }

    /// <summary>The nearest value that is no less than the least, and if there is room no more than the most.</summary>
    private static float Near(float wanted, float least, float most) =>
        Math.Clamp(wanted, least, Math.Max(least, most));
}
