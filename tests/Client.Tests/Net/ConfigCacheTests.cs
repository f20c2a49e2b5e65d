namespace Zund.Client.Tests.Net;

public sealed class ConfigCacheTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("zund-cache").FullName;
    private readonly ConfigCache _cache;

    public ConfigCacheTests()
    {
        _cache = new ConfigCache(_folder, "home");
        _cache.Write("abc", new JsonObject { ["name"] = "Żółw 王" });
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Any_text_survives_in_a_seven_bit_file()
    {
        var (id, config) = _cache.Read();

        Assert.Equal(("abc", "Żółw 王"), (id, config.Text("name")));
        Assert.All(File.ReadAllBytes(Path.Combine(_folder, "config.json")), value => Assert.True(value < 128));
    }

    [Fact]
    public void Another_servers_configuration_is_not_used() =>
        Assert.Equal(("EMPTY", null), new ConfigCache(_folder, "elsewhere:3014").Read());

    [Theory]
    [InlineData("config.json", null)]
    [InlineData("config.json", "{\"name\":")]
    [InlineData("config.json", "[]")]
    [InlineData("config.json", "{\"name\":\"changed\"}")]
    [InlineData("configId.json", null)]
    [InlineData("configId.json", "")]
    public void No_id_is_given_unless_both_files_can_be_read(string file, string? damaged)
    {
        if (damaged == null)
            File.Delete(Path.Combine(_folder, file));
        else
            File.WriteAllText(Path.Combine(_folder, file), damaged);

        Assert.Equal(("EMPTY", null), _cache.Read());
    }
}
