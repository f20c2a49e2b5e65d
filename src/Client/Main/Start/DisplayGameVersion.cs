namespace tovo.Core;

/// <summary>The client's version and build code, in a corner of the splash.</summary>
public sealed class DisplayGameVersion : View
{
    protected override Node Build()
    {
        var settings = ZundEnvironment.Instance;
        return Theme.Caption(text: $"{settings.ZundVersionName}+{settings.ZundVersionCode}").Tint(Palette.Mist).Node;
    }
}
