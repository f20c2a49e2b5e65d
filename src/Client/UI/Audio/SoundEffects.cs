/*
 * Defines the effects as small scores, each written as note strings for one or more instruments
 * that sound together. The number given to Score is the length of a beat in seconds, and a clip
 * holds a function that composes its score when called. SoundManager prepares the clips in All
 * when it is created, plays the effects by name and picks one of Voices at random.
 */
using static Zund.Engine.Instruments;

namespace tovo.Accounts;

/// <summary>The game's short sounds. The tuneful ones keep to notes that sit well over the music's D Dorian.</summary>
internal static class SoundEffects
{
    public static readonly SoundClip Tap = new(
        nameof(Tap),
        () => new Score(0.05f).Add(Wood, "A5").Add(Wood, "D4", 0.5f).Once(0.3f, echo: 0)
    );

    /// <summary>
    /// Horn and drum both fill 8 beats, 1.04 s, so they end together.
    /// </summary>
    public static readonly SoundClip AttackMarch = new(
        nameof(AttackMarch),
        () =>
            new Score(0.13f)
                .Add(Horn, "D4:1.5 D4:0.5 D4 A4+D4:5")
                .Add(Drum, "D2:1.5 D2:0.5 D2 A1:2 D2 D2 A1", 1.4f)
                .Once(0.45f, echo: 0.3f)
    );

    /// <summary>
    /// The bell rests for 3 beats to strike with the harp's last chord, 0.24 s in.
    /// </summary>
    public static readonly SoundClip CompleteAction = new(
        nameof(CompleteAction),
        () => new Score(0.08f).Add(Harp, "G4 B4 D5 G5+B4:3").Add(Bell, "-:3 G6", 0.35f).Once(0.45f)
    );

    public static readonly SoundClip Notification = new(
        nameof(Notification),
        () => new Score(0.11f).Add(Bell, "A5 D6").Once(0.25f)
    );

    public static readonly SoundClip Reward = new(
        nameof(Reward),
        () => new Score(0.06f).Add(Bell, "D5 G5 A5 D6 G6:3").Add(Metal, "-:2 A6 D7:1.5 G6 C7:1.5 D7", 0.3f).Once(0.45f)
    );

    public static readonly SoundClip TaskCompletion = new(
        nameof(TaskCompletion),
        () => new Score(0.11f).Add(Horn, "D4 G4 B4 D5+B4+G4:4").Add(Bell, "-:3 G5+D6", 0.5f).Once(0.355f, echo: 0.3f)
    );

    /// <summary>
    /// The first wood line lasts 8 beats, so the second starts at beat 8 and repeats its notes more
    /// softly, at 0.45.
    /// </summary>
    public static readonly SoundClip Scouting = new(
        nameof(Scouting),
        () =>
            new Score(0.075f)
                .Add(Wood, "E4 G4 D4:2 E4 G4 D4:2")
                .Add(Wood, "E4 G4 D4:2 E4 G4 D4", 0.45f, 8)
                .Add(Flute, "A5 D6:2", 0.25f)
                .Once(0.4f)
    );

    public static readonly SoundClip SkillPoint = new(
        nameof(SkillPoint),
        () => new Score(0.05f).Add(Bell, "A5 E6 A6").Add(Harp, "A4").Once(0.35f)
    );

    /// <summary>
    /// Ten harp notes last 0.4 s; the rush runs 12 beats, 0.48 s, and outlasts them.
    /// </summary>
    public static readonly SoundClip Speedup = new(
        nameof(Speedup),
        () => new Score(0.04f).Add(Harp, "D4 F4 G4 A4 C5 D5 F5 G5 A5 D6").Add(Rush, "A6:12", 0.7f).Once(0.335f)
    );

    public static readonly SoundClip StartBuilding = new(
        nameof(StartBuilding),
        () =>
            new Score(0.19f).Add(Wood, "A4 A4 C5").Add(Metal, "D6 D6 E6", 0.35f).Add(Drum, "A3 A3 A3", 0.4f).Once(0.65f)
    );

    public static readonly SoundClip StoreAccess = new(
        nameof(StoreAccess),
        () => new Score(0.055f).Add(Metal, "A5 D6 G5:1.4 C6:0.7 E6:1.6 D6").Once(0.32f)
    );

    /// <summary>
    /// The metal enters after 2 beats, together with the long last note of drum and wood (1 + 0.5 +
    /// 0.5).
    /// </summary>
    public static readonly SoundClip TroopTraining = new(
        nameof(TroopTraining),
        () =>
            new Score(0.12f)
                .Add(Drum, "G3 G3:0.5 G3:0.5 D3:2")
                .Add(Wood, "G4 G4:0.5 G4:0.5 D4:2", 0.5f)
                .Add(Metal, "-:2 E6:2 G6", 0.4f)
                .Add(Rush, "-:1.5 D8:2", 0.2f)
                .Once(0.5f)
    );

    public static readonly SoundClip GatherMarch = new(
        nameof(GatherMarch),
        () => new Score(0.14f).Add(Flute, "G4 A4 D5:3").Add(Wood, "D4 A3 D4 A3 D4 A3", 0.6f).Once(0.3f)
    );

    /// <summary>
    /// The bell comes in at beat 2, half a beat before the rush ends at 2.5.
    /// </summary>
    public static readonly SoundClip Mail = new(
        nameof(Mail),
        () => new Score(0.09f).Add(Rush, "A7 E7:1.5", 0.4f).Add(Bell, "-:2 E6 C6 G6").Once(0.24f)
    );

    /// <summary>An alarm bell, and the loudest of all: no other sound may hide it.</summary>
    public static readonly SoundClip OngoingAttack = new(
        nameof(OngoingAttack),
        () =>
            new Score(0.16f)
                .Add(Bell, "F5 D5 F5 D5 F5 D5 F5 D5 F5 D5")
                .Add(Horn, "A3+D4:4 D4+F4:7", 0.45f)
                .Once(0.69f, echo: 0.4f)
    );

    /// <summary>Low, because they are played faster.</summary>
    public static readonly SoundClip[] Voices =
    [
        Voice("D3 G3:2"),
        Voice("G3 E3:1.6"),
        Voice("E3:0.8 E3:0.8 A3:1.6"),
        Voice("F3:2.4"),
    ];

    /// <summary>
    /// A new effect belongs in this list, or SoundManager will not prepare it at the start.
    /// </summary>
    public static IEnumerable<SoundClip> All =>
        [
            Tap,
            AttackMarch,
            CompleteAction,
            Notification,
            Reward,
            TaskCompletion,
            Scouting,
            SkillPoint,
            Speedup,
            StartBuilding,
            StoreAccess,
            TroopTraining,
            GatherMarch,
            Mail,
            OngoingAttack,
            .. Voices,
        ];

    /// <summary>
    /// The syllables go into the name to keep the voices' names apart. Three beats last 0.51 s, or
    /// between 0.26 and 0.43 s at the pitches of 1.2 to 2 that SoundManager picks.
    /// </summary>
    private static SoundClip Voice(string syllables) =>
        new($"Voice {syllables}", () => new Score(0.17f).Add(Hum, syllables).Once(0.15f, echo: 0));
}
