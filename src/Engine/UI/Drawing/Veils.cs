namespace Zund.Engine;

/// <summary>
/// Shares one dim out among the veils that show, so that the world stays equally bright however many dialogs are open.
/// </summary>
internal static class Veils
{
    /// <summary>What the world keeps of its light behind all of them, and a dialog behind each further one.</summary>
    private const float WorldLight = 0.42f;
    private const float DialogLight = 0.64f;

    /// <summary>The opacity from which one counts as fully faded in.</summary>
    private const float Full = 0.6f;

    private static readonly List<(Widget Veil, int Canvas)> Shown = [];

    /// <summary>Works out the opacity of each, and of the shade beside a page, which dims like one.</summary>
    public static void Share(Widget? page)
    {
        Shown.Clear();
        foreach (var veil in Widget.Spanning)
        {
            veil.Dim = 0;
            if (veil.Node.ActiveInHierarchy && (veil.Strength = StrengthOf(veil)) > 0)
                Insert(veil);
        }
        if (page != null)
        {
            page.Strength = 1;
            Shown.RemoveRange(0, Insert(page));
        }
        var (light, total) = (1f, 0f);
        foreach (var (veil, _) in Shown)
            total += veil.Strength;
        var left = MathF.Pow(WorldLight, Math.Min(1, total));
        for (var i = Shown.Count - 1; i >= 0; i--)
        {
            var veil = Shown[i].Veil;
            light = i == 0 ? left : Math.Max(left, MathF.Pow(DialogLight, veil.Strength));
            (veil.Dim, left) = (1 - light, left / light);
        }
    }

    private static float StrengthOf(Widget veil)
    {
        var alpha = 0f;
        foreach (var graphic in veil.Graphics)
            alpha = Math.Max(alpha, graphic.Enabled ? graphic.Alpha : 0);
        for (var node = veil.Node; node != null && alpha > 0; node = node.Parent)
            alpha *= Math.Min(1, node.ExistingWidget?.Panel?.Alpha ?? 1);
        return Math.Min(1, alpha / Full);
    }

    /// <summary>Keeps them in the order in which they are drawn, and returns the place.</summary>
    private static int Insert(Widget veil)
    {
        var node = veil.Node;
        while (node.ExistingWidget?.Canvas == null && node.Parent != null)
            node = node.Parent;
        var canvas = node.ExistingWidget?.Canvas is { } shown ? Canvas.Sorted.IndexOf(shown) : -1;
        var place = Shown.Count;
        while (place > 0 && IsBehind((veil, canvas), Shown[place - 1]))
            place--;
        Shown.Insert(place, (veil, canvas));
        return place;
    }

    private static bool IsBehind((Widget Veil, int Canvas) one, (Widget Veil, int Canvas) other) =>
        one.Canvas != other.Canvas ? one.Canvas < other.Canvas : one.Veil.Node.Precedes(other.Veil.Node);
}
