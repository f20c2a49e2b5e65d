/*
 * Checks that the cache gives back a configuration only when its two files agree, and otherwise
 * answers "EMPTY" with no configuration. The constructor writes a good pair into a temporary
 * folder, and each test then reads, overwrites or damages it. xUnit builds a new instance per test
 * case, so no case sees another's damage.
 */
using Zund.Protocol;

namespace Zund.Client.Tests.Net;

public sealed class ConfigCacheTests : IDisposable
{
    private static readonly JsonObject Config = new() { ["name"] = "Żółw 王" };
    /// <summary>
    /// The id is computed from the content, so a configuration with other content does not match
    /// it.
    /// </summary>
    private static readonly string Id = ConfigSeal.Of(Config);

    private readonly string _folder = Directory.CreateTempSubdirectory("zund-cache").FullName;
    private readonly ConfigCache _cache;

    public ConfigCacheTests()
    {
        _cache = new ConfigCache(_folder);
        _cache.Write(Id, Config);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Any_text_survives_in_a_seven_bit_file()
    {
        var (id, config) = _cache.Read();

        Assert.Equal((Id, "Żółw 王"), (id, config.Text("name")));
        Assert.All(File.ReadAllBytes(Path.Combine(_folder, "config.json")), value => Assert.True(value < 128));
    }

    [Fact]
    public void Nothing_is_kept_under_another_configurations_id()
    {
        // The write is ignored without an error, and the earlier configuration stays readable.
        _cache.Write(Id, new JsonObject { ["name"] = "cheap" });

        Assert.Equal("Żółw 王", _cache.Read().Config.Text("name"));
    }

    [Theory]
    [InlineData("config.json", null)]
    [InlineData("config.json", "{\"name\":")]
    [InlineData("config.json", "[]")]
    [InlineData("config.json", "{\"name\":\"changed\"}")]
    [InlineData("configId.json", null)]
    [InlineData("configId.json", "")]
    [InlineData("configId.json", "{\"configId\":\"abc\"}")]
    public void No_id_is_given_unless_the_files_belong_together(string file, string? damaged)
    {
        // A null case deletes the file; other cases replace its whole text.
        if (damaged == null)
            File.Delete(Path.Combine(_folder, file));
        else
            File.WriteAllText(Path.Combine(_folder, file), damaged);

        Assert.Equal(("EMPTY", null), _cache.Read());
    }
}
