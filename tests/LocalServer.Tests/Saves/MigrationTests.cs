/*
 * Starts the server on saves from earlier and later versions and checks what it migrates, sets up
 * anew or refuses. The oldest save comes from OldSave; the others are made by opening and closing
 * a current game and then changing its database with SQL or its files directly. That order
 * matters, since the save is edited only after the game has let go of it. Where a start must fail,
 * the files are compared byte for byte before and after. OrchardArea plays the part of an area
 * that is added to an existing game.
 */
using System.Text;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Tests;

public sealed class MigrationTests : IDisposable
{
    /// <summary>
    /// Leaves a separate trace for each path: the migration sets IsGrafted, and the setup of a
    /// player adds trees.
    /// </summary>
    private sealed class OrchardArea : Area
    {
        public sealed class Orchard
        {
            public int Trees { get; set; }
            public bool IsGrafted { get; set; }
        }

        /// <summary>
        /// If set, the migration throws this in place of doing its work.
        /// </summary>
        public Exception? Trouble { get; init; }

        public override void Register(Registry on) =>
            on.Migration(
                "graft",
                world => world.GetPlayer(1).Get<Orchard>().IsGrafted = Trouble is null ? true : throw Trouble
            );

        /// <summary>
        /// Adds and does not assign, so a second setup of the same player would show as 6 trees.
        /// </summary>
        public override void Populate(Player player, Seed seed) => player.Get<Orchard>().Trees += 3;
    }

    /// <summary>An earlier version put no seal on what it wrote.</summary>
    private const string Unseal = "DROP TABLE seal; PRAGMA user_version = 2; ";

    /// <summary>
    /// Shared by the steps of one test, so that a later start finds what an earlier one saved.
    /// </summary>
    private readonly TempFolder _folder = new();

    private string SavePath => Path.Combine(_folder.Path, "save.db");

    public void Dispose() => _folder.Dispose();

    // If this fails after an area was renamed, the area has set the old players up anew: see SaveHistory.
    [Fact]
    public void A_save_of_version_one_keeps_its_kingdom_and_plays_on_in_the_shared_world()
    {
        // The old save has to be in the folder before the game starts, because the start is what
        // migrates it.
        OldSave.WriteVersionOne(_folder.Path);
        using var game = new TestGame(Seed.New, WorldSize.Full, _folder.Path);
        var user = game.Client.User;
        Assert.Equal(("Rowena", "OAK", 1), ((string)user["name"]!, (string)user["allianceAcronym"]!, (int)user["k"]!));
        Assert.Empty(game.Client.State["helpsRequested"]!.AsArray());
        Assert.NotNull(game.Client.State["boosts"]!["peaceShield"]);
        game.With(player =>
        {
            // Figures from the old save, which must come through unchanged, before any time
            // passes.
            Assert.Equal((12_000, 816_600), (player.Wallet.Gold, player.Wallet.Amount(ResourceType.Stone)));
            Assert.Equal((18, 13_400), (player.Get<Hero>().Level, player.Get<Army>().Home.Total));
            Assert.Equal((40, 2), (player.Get<Inventory>().Count(11), player.Get<Commanders>().Recruited.Count));
            Assert.All(
                player.Get<Commanders>().Recruited,
                commander => Assert.Equal((2, 2), (commander.Rank, commander.Talents.Count))
            );
            Assert.Equal(1, player.World.Land.At(player.Profile.Castle)!.Type);
            // The members of the old alliance must all be lords of the shared world, or the
            // alliance would point at nobody.
            Assert.Contains(player.World.Get<Alliance>(1).MemberIds, player.World.IsLord);
        });

        // Six hours finish the work that was under way: the castle stands at 13, and healing has
        // brought 100 soldiers home, from 13,400 to 13,500.
        game.Reopen(TimeSpan.FromHours(6));
        Assert.Equal(
            (13, 13_500),
            game.With(player => (player.Get<Town>().CastleLevel, player.Get<Army>().Home.Total))
        );
        game.Ask("city.cityHandler.collectResources", new { resourceType = 1 });
        game.Ask("city.cityHandler.postInitGame");
        // The second player of the old save logs in with the same client id as before and is found
        // under a name of the shared world.
        Assert.Equal("Lord1002", (string)game.Connect().LogIn("other device").User["name"]!);

        // Closing first brings everything into the database file. Latin-1 turns each byte into one
        // character, so the search covers the raw file, where the client id must not be readable.
        game.Dispose();
        Assert.DoesNotContain("other device", Encoding.Latin1.GetString(File.ReadAllBytes(SavePath)));
    }

    /// <summary>
    /// The client id used here is not in the old save, yet on a private server it is given Rowena's
    /// game.
    /// </summary>
    [Fact]
    public void An_old_save_belongs_to_whoever_opened_it_first()
    {
        OldSave.WriteVersionOne(_folder.Path);
        var options = new ServerOptions
        {
            Clock = new FakeTimeProvider(new DateTimeOffset(2030, 3, 4, 12, 0, 0, TimeSpan.Zero)),
            DataFolder = _folder.Path,
            IsPrivate = true,
        };
        using var server = GameServer.Start(options);
        Assert.Equal("Rowena", (string)new TestClient(server.Port, options.Clock).LogIn("nobody's").User["name"]!);
    }

    /// <summary>
    /// If the save is older, it is first written without the orchard and the area meets an existing
    /// player. If not, the area is there from the beginning and its migration has nothing to do.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_later_area_migrates_only_older_saves_and_sets_up_each_player_once(bool saveIsOlder)
    {
        if (saveIsOlder)
            new TestGame(Seed.New, _folder.Path).Dispose();
        using var game = new TestGame(Seed.New, _folder.Path, new OrchardArea());
        // One more start on the same save, which must repeat neither the setup nor the migration.
        game.Reopen(TimeSpan.Zero);
        var orchard = game.With(player => player.Get<OrchardArea.Orchard>());
        // 3 trees in both cases; only the older save is grafted.
        Assert.Equal((3, saveIsOlder), (orchard.Trees, orchard.IsGrafted));
    }

    /// <summary>
    /// Three reports cover the choice: 25 from the arena becomes 0.25, 0.25 from the arena is a
    /// fraction already and stays, and 1.5 from the home kingdom stays although it is above 1.
    /// </summary>
    [Fact]
    public void Bonuses_in_old_reports_from_the_arena_turn_from_percentages_into_fractions()
    {
        var (arena, home) = (Kingdom.Arena.Centre, Kingdom.Home.Centre);
        using (var game = new TestGame(Seed.New, _folder.Path))
            game.With(player =>
            {
                File(arena, 25);
                File(arena, 0.25f);
                File(home, 1.5f);

                // This local function hides System.IO.File within the lambda.
                void File(Tile battleAt, float bonus) =>
                    player.FileReport(
                        "attack",
                        new { battleAt, attacker = new { bonuses = new { troopAttack = bonus } } }
                    );
            });
        // Takes the migration's name out of the save's history, so that the next start takes it as
        // still to be done. The seal has to go too, as the save is to pass for one of an earlier
        // version.
        OldSave.Execute(
            _folder.Path,
            Unseal
                + """UPDATE documents SET json = replace(json, '"arenaBonusesAsFractions",', '') WHERE name = 'SaveHistory'"""
        );

        using var later = new TestGame(Seed.New, _folder.Path);
        var reports = later.With(player => player.PeekAll<Report>());
        Assert.Equal(
            [0.25f, 0.25f, 1.5f],
            reports.Select(report => (float)report.Details["attacker"]!["bonuses"]!["troopAttack"]!)
        );
    }

    /// <summary>
    /// The migration throws halfway through a start, and the file must be the same to the last
    /// byte, so that the version that wrote it can still open it.
    /// </summary>
    [Fact]
    public void A_migration_that_fails_leaves_the_save_to_the_version_that_wrote_it()
    {
        new TestGame(Seed.New, _folder.Path).Dispose();
        var bytes = File.ReadAllBytes(SavePath);
        var area = new OrchardArea { Trouble = new InvalidOperationException() };
        Assert.ThrowsAny<Exception>(() => new TestGame(Seed.New, _folder.Path, area));
        Assert.Equal(bytes, File.ReadAllBytes(SavePath));
    }

    /// <summary>
    /// Two signs of a newer save: a version number above the known one, and a migration in the
    /// history that this version does not have. In SQLite's JSON paths, [#] appends to the end of
    /// the list.
    /// </summary>
    [Theory]
    [InlineData("PRAGMA user_version = 99")]
    [InlineData(
        Unseal
            + """UPDATE documents SET json = json_set(json, '$.migrations[#]', 'toCome') WHERE name = 'SaveHistory'"""
    )]
    public void A_newer_save_is_called_so_and_left_alone(string change)
    {
        new TestGame(Seed.New, _folder.Path).Dispose();
        OldSave.Execute(_folder.Path, change);
        // Taken after the change, so the comparison shows only what the refused start did.
        var bytes = File.ReadAllBytes(SavePath);
        Assert.Contains(
            "newer version",
            Assert.Throws<SaveException>(() => new TestGame(Seed.New, _folder.Path)).Message
        );
        Assert.Equal(bytes, File.ReadAllBytes(SavePath));
    }

    /// <summary>
    /// The database is either missing or empty while the log still holds commits. Starting afresh
    /// would throw those away, so both cases must be refused.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_log_without_its_database_is_damage_but_an_empty_file_alone_is_a_new_save(bool isEmpty)
    {
        var log = SavePath + "-wal";
        byte[] commits;
        // Read while the game is open, since a clean close leaves no log behind.
        using (new TestGame(Seed.New, _folder.Path))
            commits = File.ReadAllBytes(log);
        File.Delete(SavePath);
        if (isEmpty)
            File.Create(SavePath).Dispose();
        File.WriteAllBytes(log, commits);

        var error = Assert.Throws<SaveException>(() => new TestGame(Seed.New, _folder.Path));
        Assert.Contains("damaged", error.Message);
        // The log is all that is left of the player's progress, so the refusal must keep it whole.
        Assert.Equal(commits, File.ReadAllBytes(log));

        // With the log gone there is nothing left to lose, and the same folder now has to start as
        // a new save.
        File.Delete(log);
        new TestGame(Seed.New, _folder.Path).Dispose();
    }
}
