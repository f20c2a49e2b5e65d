/*
 * Gives a test its own new folder and deletes it with its contents on Dispose.
 */
namespace Zund.LocalServer.Tests;

public sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("zund-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
