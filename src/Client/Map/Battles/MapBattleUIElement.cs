namespace tovo.UI;

/// <summary>A mark that pops up over a place on the map, drifts upwards and hides itself.</summary>
public abstract class MapBattleUIElement : View
{
    private const float PopSeconds = 0.25f;
    private const float FadeSeconds = 0.4f;
    private const float Pop = 0.4f;

    /// <summary>Each size needs glyphs of its own, and the driver waits whenever new ones reach it.</summary>
    private const float PopSteps = 4;

    /// <summary>What it tells of.</summary>
    public object? About { get; set; }

    /// <summary>What it covers on the screen once it has popped up.</summary>
    public Rect Box
    {
        get
        {
            var (middle, half) = (Node.Widget.ScreenRect.Center, Node.Widget.Size / 2);
            return Rect.FromCorners(middle - half, middle + half);
        }
    }

    protected abstract float Seconds { get; }

    /// <summary>How far it drifts, in units of its canvas.</summary>
    protected abstract float Rise { get; }

    /// <summary>From its place, in units of its canvas.</summary>
    protected Vector2 Shift { get; set; }

    /// <summary>From its coming to its going.</summary>
    protected Tween? Life { get; private set; }

    /// <param name="shift">From its place, in units of its canvas.</param>
    public void Show(Vector3 worldPos, Vector2 shift = default)
    {
        Shift = shift;
        Node.KillTweens();
        SetActive(true);
        var (map, panel) = (MapController.Instance.MapParent, Node.GetOrAdd<Panel>());
        var place = map.WorldToLocal(worldPos);
        Life = Tween.Over(Seconds, Draw).SetEase(Ease.Linear).SetTarget(Node).OnComplete(() => SetActive(false));
        Draw(0);

        // It stays over its place while the map is dragged.
        void Draw(float progress)
        {
            var age = progress * Seconds;
            Node.Widget.MoveToScreen(
                MapController.Instance.MapCamera.WorldToScreen(map.LocalToWorld(place)).AsVector2()
            );
            Node.Widget.Offset += Shift + Vector2.UnitY * Rise * progress * (2 - progress);
            Node.LocalScale = new Vector3(
                1 + Pop * MathF.Ceiling(PopSteps * Math.Max(0, 1 - age / PopSeconds)) / PopSteps
            );
            panel.Alpha = Math.Min(1, (Seconds - age) / FadeSeconds);
        }
    }

    protected override void OnDisabled() => Node.KillTweens();
}
