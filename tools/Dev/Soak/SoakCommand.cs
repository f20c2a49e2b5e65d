/*
 * Builds the "soak" command, which plays either a campaign or one run, depending on whether an
 * option belonging to one run was typed. A campaign goes straight to SoakCampaign, while one run
 * is packed into a SoakRun, played in a sandbox and handed back as JSON. Both normally end in
 * Conclude, which prints the tally and sets the exit code. The options are static because Create
 * registers them and the parsing code looks values up by the same instances.
 */
using System.CommandLine;
using System.Text.Json;
using Zund.Harness;
using Zund.LocalServer.Heroes;

namespace Zund.Dev;

internal static class SoakCommand
{
    private const int CampaignSteps = 200_000;
    private const int LoneRunSteps = 2000;

    /// <summary>
    /// Nullable, so that a missing value can take a default that depends on the mode. Giving only
    /// this option still plays a campaign.
    /// </summary>
    private static readonly Option<int?> Steps = new("--steps")
    {
        Description = $"How many moves in all [default: {CampaignSteps}, or {LoneRunSteps} for one run]",
    };
    private static readonly Option<int> Jobs = new("--jobs")
    {
        Description = "How many runs of the campaign are played at a time",
        DefaultValueFactory = _ => Environment.ProcessorCount,
    };
    private static readonly Option<int> Round = new("--round") { Description = "Gives the campaign other seeds" };
    private static readonly Option<int?> Seed = new("--seed") { Description = "One run: decides the moves" };
    private static readonly Option<string> Save = new Option<string>("--save")
    {
        Description = "One run: how far the player has come",
    }.AcceptOnlyFromAmong("new", "tutorial", "midgame", "maxed");
    private static readonly Option<Leaders> Leaders = new("--leaders")
    {
        Description = "One run: who leads the armies",
    };
    private static readonly Option<bool> Rival = new("--rival") { Description = "One run: a second client plays too" };
    private static readonly Option<bool> FullWorld = new("--full-world")
    {
        Description = "One run: among all the lords",
    };
    private static readonly Option<bool> BadLink = new("--bad-link")
    {
        Description = "One run: late answers, stalls, cuts and impatient clicks throughout",
    };
    private static readonly Option<string> Haunt = new("--haunt")
    {
        Description = "One run: a button of the HUD to keep returning to",
    };
    /// <summary>
    /// Read only when one run is played; a campaign ignores it.
    /// </summary>
    private static readonly Option<string> TallyFile = new("--tally") { Hidden = true };

    public static Command Create()
    {
        // Typing any of these selects one run, even with a default value: "--seed 1" is enough.
        Option[] ofOneRun = [Seed, Save, Leaders, Rival, FullWorld, BadLink, Haunt];
        var command = new Command(
            "soak",
            "Plays at random on a bad link and reports faults: a campaign of runs, or one"
        )
        {
            Steps,
            Jobs,
            Round,
            TallyFile,
        };
        Array.ForEach(ofOneRun, command.Options.Add);
        // An option left out has either no result or an implicit one, and the pattern rejects
        // both.
        command.SetAction(given =>
            ofOneRun.Any(option => given.GetResult(option) is { Implicit: false })
                ? PlayOne(RunOf(given), given.GetValue(TallyFile))
                : Conclude(
                    SoakCampaign.Play(
                        given.GetValue(Steps) ?? CampaignSteps,
                        given.GetValue(Round),
                        given.GetValue(Jobs)
                    )
                )
        );
        return command;
    }

    /// <summary>
    /// With only "--rival" given, this yields a midgame save, seed 1 and 2000 steps.
    /// </summary>
    private static SoakRun RunOf(ParseResult given) =>
        new(SaveOf(given.GetValue(Save) ?? "midgame"), given.GetValue(Seed) ?? 1, given.GetValue(Steps) ?? LoneRunSteps)
        {
            Leaders = given.GetValue(Leaders),
            HasRival = given.GetValue(Rival),
            HasFullWorld = given.GetValue(FullWorld),
            HasBadLink = given.GetValue(BadLink),
            Haunt = given.GetValue(Haunt) ?? "",
        };

    /// <summary>
    /// "new" has no enum member of that name, so it is mapped by hand; the other names match once
    /// case is ignored.
    /// </summary>
    private static Saves SaveOf(string name) =>
        name == "new" ? Saves.NewPlayer : Enum.Parse<Saves>(name, ignoreCase: true);

    private static int PlayOne(SoakRun run, string? tallyFile)
    {
        // A sandbox has types of its own, so both the run and its tally cross over as text.
        var tally = new StringWriter();
        Sandbox.Run("Soak", ((Delegate)Play).Method, JsonSerializer.Serialize(run), tally);
        // With a tally file the exit code is 0 even if faults were counted, so the caller must
        // read them from the file.
        if (tallyFile == null)
            return Conclude(JsonSerializer.Deserialize<SoakTally>(tally.ToString())!);
        File.WriteAllText(tallyFile, tally.ToString());
        return 0;
    }

    /// <summary>
    /// The JSON goes to its own writer, apart from what Soak.Run prints to the console, so it can
    /// be parsed afterwards.
    /// </summary>
    private static void Play(string run, TextWriter tally) =>
        tally.Write(JsonSerializer.Serialize(Soak.Run(JsonSerializer.Deserialize<SoakRun>(run)!, Console.Out)));

    private static int Conclude(SoakTally tally)
    {
        tally.WriteTo(Console.Out);
        return tally.Faults.Count == 0 ? 0 : 1;
    }
}
