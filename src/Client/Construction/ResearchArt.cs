/*
 * Registers the research icons that are put together from other sprites: a subject with a badge, a
 * second name for an existing icon, or a base icon in a wreath.
 */
namespace tovo.Construction;

/// <summary>The research icons that are made of others. A research that raises a bonus has that bonus's icon.</summary>
internal sealed class ResearchArt : ISpriteSource
{
    private static readonly (string Name, string Subject, string Badge)[] Badged =
    [
        ("marchSlot", "emblem_standard", "badge_more"),
        ("equipmentSlot", "emblem_ring", "badge_more"),
        ("equipmentSlot2", "emblem_amulet", "badge_more"),
        ("wonderRallyCapacity", "emblem_wonder", "rally_icon"),
        ("attackRallyCapacity", "emblem_drum", "rally_icon"),
        ("unlockSupplySlot", "emblem_supplies", "badge_more"),
    ];

    /// <summary>
    /// Base names, each registered with a 2 added, so troopAttack gives troopAttack2. The icon
    /// equipmentSlot2 is missing here because Badged gives it a subject of its own.
    /// </summary>
    private static readonly string[] SecondGrades =
    [
        "troopAttack",
        "troopDefense",
        "troopHealth",
        "gatheringMarchSpeed",
        "monsterMarchSpeed",
        "rallyMarchSpeedDebuff",
        "troopAttackDebuff",
        "troopHealthDebuff",
        "troopDefenseDebuff",
        "unlockSupplySlot",
        "suppliesActiveTime",
    ];

    public void Register()
    {
        foreach (var (name, subject, badge) in Badged)
            Collage.Badged(name, subject, badge);
        Sprites.Alias("equipmentSlotPreset", "equipmentSkillPreset");
        // unlockSupplySlot is itself one of the badged icons above, so its second grade is a
        // wreath around a composed picture.
        foreach (var subject in SecondGrades)
            Collage.Wreathed($"{subject}2", subject);
    }
}
