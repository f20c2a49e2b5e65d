/*
 * Runs all the screens that GalleryRunner names at width 270 and lists the failures by screen;
 * NotEmpty keeps an empty list of names from passing.
 */
namespace Zund.Client.Tests;

public class GalleryTests
{
    [Fact]
    public void EveryScreenLooksRight()
    {
        var names = GalleryRunner.Names();
        var failures = GalleryRunner.Run(names, folder: null, width: 270);

        Assert.NotEmpty(names);
        Assert.True(
            failures.Count == 0,
            string.Join("\n\n", failures.Select(entry => $"{entry.Key}: {GalleryRunner.Describe(entry.Value)}"))
        );
    }
}
