namespace tovo.City;

// What nothing calls now.
public sealed partial class BaseItemRendererScript
{
    public void ShowGroundPatch(bool isTrue) => _renderQuads.FirstOrDefault()?.SetActive(isTrue);
}
