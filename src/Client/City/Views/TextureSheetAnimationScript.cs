namespace tovo.City;

/// <summary>Plays a sprite sheet, whose rows count from the top, on a quad.</summary>
public sealed class TextureSheetAnimationScript(Quad RenderQuad) : Component
{
    private int _tilesX = 1;
    private int _tilesY = 1;
    private int _framesCount = 1;
    private double _playStartTime;

    public float Fps { get; set; }

    public void SetTextureSheetData(int tilesX, int tilesY, int frames, float fps)
    {
        (_tilesX, _tilesY, _framesCount, Fps) = (tilesX, tilesY, frames, fps);
        Enabled = frames > 1;
        SetFrame(0);
    }

    public void SetFrame(int frame) => RenderQuad.ShowFrame(frame, _tilesX, _tilesY);

    // Soldiers that were made together would otherwise march in step.
    protected override void OnCreated() => _playStartTime = Clock.Time - Rng.Value;

    protected override void OnLateUpdate() => SetFrame((int)((Clock.Time - _playStartTime) * Fps) % _framesCount);
}
