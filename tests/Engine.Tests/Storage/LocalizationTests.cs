namespace Zund.Engine.Tests;

public class LocalizationTests : StageTest
{
    [Fact]
    public void EveryTermIsDefinedOnce() =>
        Assert.Empty(
            from definition in Localization.Definitions(Localization.English)
            group Path.GetFileName(definition.File) by definition.Term into files
            where files.Count() > 1
            select $"{files.Key} in {string.Join(" and ", files)}"
        );

    [Fact]
    public void ALanguageFallsBackOnEnglishAndAMissingTermIsReportedOnce()
    {
        Localization.Language = "xx";
        var ok = Localization.Get("Ok");
        Localization.Language = Localization.English;
        Assert.Equal("OK", ok);

        Assert.False(Localization.Has("NoSuchTerm"));
        Assert.Empty(Logged);
        Assert.Equal("NoSuchTerm", Localization.Get("NoSuchTerm"));
        Localization.Get("NoSuchTerm");
        Assert.Single(Logged);
    }
}
