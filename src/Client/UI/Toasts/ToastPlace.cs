namespace tovo.UI;

/// <summary>Finds where a toast hides the least of what the player could tap: beside an open page or dialog if there is room.</summary>
internal static class ToastPlace
{
    private const float Lowest = 285;
    private const float Step = 60;
    private const float Clearance = 10;
    private const float BesidePage = 40;

    /// <summary>The title bar comes before the middle of a page, where the toast would hide what is being read.</summary>
    private const float HighestOverContent = 700;

    /// <summary>The screen's pixels that a selected building takes with its ring.</summary>
    public static Rect Selection { get; set; }

    /// <summary>Where the middle of the toast's lower edge comes, from that of the window's.</summary>
    public static Vector2 For(Vector2 size, Vector2? current = null)
    {
        var beside = new Vector2((Screen.PageWidth + size.X) / 2 + BesidePage, Lowest);
        var hasRoom = Screen.Page.X >= size.X + 2 * BesidePage;
        if (hasRoom && Renderer.ShowsPage)
            return beside;
        var controls = Controls();
        // It stays there once that closes, or it would run to and fro between one dialog and the next.
        var leavesMiddle = current is { X: > 0 } || Hidden(new Vector2(0, current?.Y ?? Lowest), size, controls) > 0;
        return hasRoom && leavesMiddle && Hidden(beside, size, controls) == 0
            ? beside
            : new Vector2(0, HeightFor(size, current?.Y, controls));
    }

    /// <summary>Of equally clear places, the one it has, else the lowest.</summary>
    private static float HeightFor(Vector2 size, float? current, List<Rect> controls)
    {
        var top = Screen.Height - size.Y - Clearance;
        var (best, least) = (0f, float.MaxValue);
        Try(current ?? Lowest);
        var y = Lowest;
        for (; y <= Math.Min(HighestOverContent, top - Step); y += Step)
            Try(y);
        Try(top);
        for (; y <= top - Step; y += Step)
            Try(y);
        return best;

        void Try(float height)
        {
            var hidden = Hidden(new Vector2(0, height), size, controls);
            if (hidden < least)
                (best, least) = (height, hidden);
        }
    }

    /// <summary>How much of the controls a toast there would cover.</summary>
    private static float Hidden(Vector2 at, Vector2 size, List<Rect> controls)
    {
        var place = new Rect((Screen.Width - size.X) / 2 + at.X, at.Y - Clearance, size.X, size.Y + 2 * Clearance);
        var hidden = 0f;
        foreach (var control in controls)
        {
            var common = place.Intersect(control);
            hidden += common.Width * common.Height;
        }
        return hidden;
    }

    private static List<Rect> Controls()
    {
        List<Rect> places = [Selection];
        foreach (var control in HitTest.ScreenControls())
            if (control is Button { ShowsState: true } or Slider or TextField && HitTest.Reaches(control.Node))
                places.Add(control.Widget.ScreenRect);
        return places;
    }
}
