/*
 * Builds sample screens out of the theme's controls, texts and panels, so that a change to the
 * theme can be seen in one place. Three gallery methods show a sheet each, and private helpers
 * build the repeated rows. The nodes are made with static Theme methods, imported so that they can
 * be called without a prefix. Where a method hands back an inner label through an out parameter, a
 * Do call beside it fills in the text. No save is named, and the sheets use only sample values.
 */
using static tovo.UI.Theme;

namespace Zund.Harness;

/// <summary>Every part of the theme.</summary>
public static class ThemeGallery
{
    /// <summary>
    /// Shared by the buttons and close handlers, which must be given an action although pressing
    /// them here should change nothing.
    /// </summary>
    private static readonly Action Nothing = () => { };

    /// <summary>
    /// The sheet is pictured at rest first. Three presses of Down then move the focus, so the
    /// second picture shows the ring on a control; adding controls near the top may change which
    /// one has it.
    /// </summary>
    [Gallery]
    public static void Controls(Play game) =>
        game.Show(ControlSheet()).Picture().Press(Key.Down).Press(Key.Down).Press(Key.Down).Picture("FocusRing");

    [Gallery]
    public static void Texts(Play game) => game.Show(TextSheet());

    [Gallery]
    public static void Reward(Play game) => game.Show(RewardDialog());

    /// <summary>
    /// Shows controls in their differing states side by side: enabled and disabled, on and off,
    /// with a small and a three-digit badge. The progress bars take their fill from the tone's
    /// position, i * 240 + 40 out of 1000, so the first shows 40, the second 280 and the fifth a
    /// full 1000. The stepper's pair is assigned from left to right, which sets Max to 100 before
    /// Value becomes 60.
    /// </summary>
    public static Node ControlSheet() =>
        Screen(
            "SampleTitle",
            Nothing,
            Tabs(out _, _ => { }, "SampleAll", "SampleSpeedUps", "SampleTreasure"),
            Buttons(
                Button("SampleUpgrade", Nothing),
                Button("SampleAttack", Nothing, Tone.Red),
                Button("SampleUse", Nothing, Tone.Blue)
            ),
            Buttons(
                GoldButton(out var price, Nothing).Do(_ => price.Text = "1,250"),
                Button("SampleLater", Nothing, Tone.Plain),
                Button("SampleUpgrade", Nothing).Do(button => button.Interactable = false)
            ),
            Ui.Row(
                Gap,
                BackButton(Nothing),
                IconButton("mail_icon", Nothing).With(Badge(3)),
                IconButton("icon_hammer", Nothing, Tone.Green).With(Badge(120)),
                IconButton("icon_settings", Nothing, Tone.Plain),
                InfoButton(Nothing),
                Spinner(96),
                Pill(IconAmount("icon_coin", out var gold)).Do(_ => gold.Text = "12,400")
            ),
            Card(
                Ui.Grid(2, SmallGap)
                    .With(
                        Enum.GetValues<Tone>()
                            .Select((tone, i) => ProgressBar(tone).Do(bar => bar.Show(i * 240 + 40, 1000)))
                    ),
                Divider(),
                Stepper(out var slider).Do(_ => (slider.Max, slider.Value) = (100, 60)),
                Ui.Row(
                    Gap,
                    Checkbox("SampleMusic").Do(box => box.IsOn = true),
                    Checkbox("SampleRewards"),
                    Ui.Spacer(),
                    Switch().Do(it => it.IsOn = true),
                    Switch()
                ),
                Field("SampleName")
            ),
            Section("SampleRewards"),
            List(
                Item("speedup_l", ItemRarity.Rare, "1 Hour Speed-up", "Shortens any timer by one hour."),
                Item(
                    "chest_closed",
                    ItemRarity.Legendary,
                    "King's Chest",
                    "Holds gold, supplies and, now and then, something far better."
                ),
                Item("food_l", ItemRarity.Common, "10,000 Food", "Fills the granary."),
                Item("lordXpItem", ItemRarity.Epic, "Tome of Valour", "Gives your hero 5,000 experience.")
            ),
            Footer(
                GoldButton(out var instant, Nothing, "SampleFinish").Do(_ => instant.Text = "85"),
                PriceButton(out var time, "icon_clock", Nothing, "SampleUpgrade").Do(_ => time.Text = "12:30")
            )
        );

    /// <summary>
    /// Puts hard cases for text on one page: several scripts and emoji in one body, then square and
    /// angle markup. The [X:1  Y:2] and &lt;ABC&gt; pieces look like tags but are meant as ordinary
    /// text, and the Plain caption keeps its [b] as typed. The four-column grid takes just four
    /// tones, which fills a single row. The header's widths of 120 and 2 are repeated in Ranking
    /// and must stay equal to it for the columns to line up.
    /// </summary>
    private static Node TextSheet() =>
        Page(
            Header(Title("SampleTitle"), Nothing, Nothing),
            Ribbon(Title("SampleTreasure"), Tone.Blue),
            Card(
                Heading(text: "Five scripts"),
                Body(
                    text: "The castle gates open at dawn.\nВорота замка открываются на рассвете.\n城の門は夜明けに開きます。\nتفتح أبواب القلعة عند الفجر\n🏰 ⚔️ 👑 🐉 🌾 😀"
                )
            ),
            Slate(
                Heading(text: "Both markups"),
                Body(
                    text: "[FFD866]Gold[-], [b]bold[/b], [A4E46380]faint[-] and a [url=map][u]link[/u][/url] to [X:1  Y:2]"
                ),
                Body(text: "<color=#FF8672>Red</color>, <b>bold</b>, <#86C8FF>blue</color> for <ABC>"),
                Caption(text: "A player's [b]tags[/b] print as typed.").Plain(),
                DarkWell(Stat("SampleProduction", out var food, "food_l").Do(_ => food.Text = "2,400"))
            ),
            Ui.Column(
                TableHeader(
                    Strong(text: "Rank").Width(120),
                    Strong(text: "Lord").Grow(2),
                    Strong(text: "Power").TextAlign(Align.Right)
                ),
                Ranking(0, "Aldric the Bold", "1,204,500"),
                Ranking(1, "Marian", "988,120"),
                Ranking(2, "Old Tom", "64,000")
            ),
            Ui.Grid(4, SmallGap)
                .With(Enum.GetValues<Tone>().Take(4).Select(tone => Card(tone, Strong(text: $"{tone}").Centered()))),
            Ui.Row(
                Gap,
                Tooltip(Heading(text: "Tooltip"), Body(text: "Explains a thing.")).Grow(),
                Oak(Outlined(text: "Oak")),
                Parchment(Body(text: "Parchment")),
                Portrait(out _, "splash_kingdom")
            ),
            Well(Empty("SampleEmpty").Pad(0))
        );

    /// <summary>
    /// Lays a dialog over a splash picture to show how it looks on a busy background. The rays and
    /// the chest are stacked in the same way. Five slots of size 132 take up 660 before gaps, so a
    /// sixth or a larger size needs a check that the row still fits.
    /// </summary>
    private static Node RewardDialog() =>
        Ui.Stack(
            Ui.Image("splash_kingdom"),
            Dialog(
                "SampleRewards",
                Nothing,
                Ui.Stack(Rays(400), Icon("chest_open", 260)),
                Ui.Row(
                    Gap,
                    Icon("1_advisor_circle", 160),
                    Body(text: "Well done, my liege! The people bring gifts for the [b]new granary[/b].").Grow()
                ),
                Well(
                    Ui.Row(Gap)
                        .AlignChildren(Align.Center)
                        .With(
                            new[] { "food_l", "wood_l", "stone_l", "iron_l", "gold_l" }.Select(icon =>
                                Slot(icon, size: 132).Do(slot => slot.Amount.Text = "2,500")
                            )
                        )
                ),
                Buttons(Button("SampleLater", Nothing, Tone.Plain), Button("Ok", Nothing))
            )
        );

    /// <summary>
    /// Name and description go in through the text argument as literal words, while the button is
    /// given a key like the other sample labels. The amount is fixed at 12.
    /// </summary>
    private static Node Item(string icon, ItemRarity rarity, string name, string description) =>
        CardRow(
            Slot(icon, rarity).Do(slot => slot.Amount.Text = "12"),
            Ui.Column(4, Strong(text: name), Caption(text: description)).Grow(),
            Button("SampleUse", Nothing).Small()
        );

    /// <summary>
    /// The index counts from zero and is passed on unchanged to TableRow, while the printed rank is
    /// one higher: index 0 prints 1.
    /// </summary>
    private static Node Ranking(int index, string name, string power) =>
        TableRow(
            index,
            Strong(text: $"{index + 1}").Width(120),
            Body(text: name).Grow(2),
            Body(text: power).TextAlign(Align.Right)
        );
}
