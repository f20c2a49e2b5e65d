/*
 * Collects the pictures under its node on first use, then paints them as one. Paint remembers the
 * last colour and dissolve, so that SetColor and SetVisibility each change one and keep the other.
 */
namespace tovo.Map;

/// <summary>A pooled object of several pictures, which are tinted and dissolved together.</summary>
public sealed class MapAsset : PooledMapObject
{
    private List<WorldGraphic> _parts = [];
    private Color _color = Color.White;
    private float _dissolved;

    /// <summary>
    /// With no pictures found this stays false, and the next Set or SetVisibility searches again.
    /// </summary>
    public bool Initialized => _parts.Count > 0;

    public void initialize() => _parts = [.. Node.GetAllInChildren<WorldGraphic>(includeInactive: true)];

    public override void Set(Node parent, Vector3 localPosition)
    {
        if (!Initialized)
            initialize();
        Node.LocalRotation = Quaternion.Identity;
        base.Set(parent, localPosition);
    }

    /// <param name="visibility">How much of it has dissolved, from 0 to 1.</param>
    public override void SetVisibility(float visibility)
    {
        if (!Initialized)
            initialize();
        Paint(_color, visibility);
    }

    public void SetColor(Color newColor) => Paint(newColor, _dissolved);

    public override void Reset() => Paint(Color.White, 0);

    private void Paint(Color color, float dissolved)
    {
        (_color, _dissolved) = (color, dissolved);
        // An alpha of 0.8 that is dissolved by 0.25 becomes 0.8 * 0.75 = 0.6.
        _parts.ForEach(part => part.Color = color.WithAlpha(color.A * (1 - dissolved)));
    }
}
