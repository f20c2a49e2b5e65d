namespace tovo.UI;

/// <summary>Finds the height at which a toast hides the least of what the player could tap.</summary>
internal static class ToastPlace
{
    private const float Lowest = 285;
    private const float Step = 60;
    private const float Clearance = 10;

    /// <summary>The title bar comes before the middle of a page, where the toast would hide what is being read.</summary>
    private const float HighestOverContent = 700;

    /// <summary>The height of the toast's lower edge. Of equally clear places, the one it has, else the lowest.</summary>
    public static float For(Vector2 size, float? current = null)
    {
        List<Rect> controls =
        [
            BaseItemSelectionUIScript.Covered,
            .. HitTest
                .ScreenControls()
                .Where(control => control is Button { ShowsState: true } or Slider or TextField)
                .Where(control => HitTest.Reaches(control.Node))
                .Select(control => control.Widget.ScreenRect),
        ];
        return Heights(size.Y).Prepend(current ?? Lowest).MinBy(Hidden);

        float Hidden(float y)
        {
            var place = new Rect((Screen.Width - size.X) / 2, y - Clearance, size.X, size.Y + 2 * Clearance);
            return controls.Select(place.Intersect).Sum(common => common.Width * common.Height);
        }
    }

    private static IEnumerable<float> Heights(float height)
    {
        var top = Screen.Height - height - Clearance;
        var steps = Enumerable.Range(0, (int)Math.Max(0, (top - Lowest) / Step)).Select(i => Lowest + i * Step);
        return steps.Append(top).OrderBy(y => y > HighestOverContent && y != top);
    }
}
