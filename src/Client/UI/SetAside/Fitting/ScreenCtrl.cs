namespace tovo.UI;

/// <summary>Picks the picture set and scale of the spare loading indicator by the screen's density.</summary>
public sealed class ScreenCtrl(float density) : Component
{
    private static readonly float[] dpi = [0, 210];
    private static readonly string[] resourcePath = ["100percent/", "200percent/"];
    private static readonly float[] scaleFactor = [1, 2];
    private static ScreenCtrl? s_Instance;

    private readonly int currentLevel = Math.Max(0, Array.FindLastIndex(dpi, threshold => threshold < density));

    public static ScreenCtrl? instance
    {
        get
        {
            if (!s_Instance.IsAlive() && (s_Instance = Stage.Find<ScreenCtrl>()) == null)
                Log.Warning(
                    "Could not locate an ScreenCtrl object. You have to have exactly one ScreenCtrl in the scene."
                );
            return s_Instance;
        }
    }

    public Vector2 matrixCenter { get; set; }
    public float ScaleFactor => scaleFactor[currentLevel];
    public string ResourcePath => resourcePath[currentLevel];

    /// <summary>The rectangle scaled, and placed relative to the middle of the screen.</summary>
    public Rect ScaledRectCenter(Rect rect)
    {
        var corner =
            Vector2.Round(Screen.Size / 2) - matrixCenter + (rect.Min - Vector2.Round(rect.Size / 2)) * ScaleFactor;
        return new Rect(corner.X, corner.Y, rect.Width * ScaleFactor, rect.Height * ScaleFactor);
    }
}
