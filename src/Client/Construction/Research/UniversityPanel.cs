/*
 * Shows a card for each research category, two to a row, and opens that category's tree on a tap.
 * Build makes the cards through Door, which also records each name and progress bar in _doors.
 * OnEnabled and ShowProgress work from that dictionary, so they find nothing to fill until Build
 * has run. Progress is kept up to date, while the guide arrow is placed only when the panel is
 * enabled.
 */
using static tovo.City.ResearchTypes;

namespace tovo.Construction;

/// <summary>The university's part of the building details: a door to each research tree.</summary>
public sealed class UniversityPanel : View
{
    private readonly Dictionary<Category, (Label Name, ProgressBar Progress)> _doors = [];

    protected override Node Build() =>
        Ui.Column(Theme.Gap)
            .With(
                ResearchTreeLayout
                    .Categories.Chunk(2)
                    .Select(pair => Ui.Row(Theme.Gap).With(pair.Select(Door)).EqualHeights().Grow())
            );

    protected override void OnEnabled()
    {
        KeepUpToDate(ShowProgress);
        foreach (var (category, (name, _)) in _doors)
        {
            // The door is marked if the guided research stands anywhere in its tree, so the arrow
            // leads to the right tree before the tree itself marks the card.
            if (ResearchTreeLayout.Of(category).Any(spot => spot.Type == QuestHelper.Instance.GuidedResearch))
                // Over the card, the arrow would seem to point at the university's own upgrade.
                UIManager.Instance.AddGuideArrow(name, () => name.Widget.ScreenRect);
        }
    }

    private void ShowProgress()
    {
        foreach (var (category, (_, progress)) in _doors)
        {
            // Researches that are not on offer are left out, so they cannot hold the bar below its
            // end. Levels are added up rather than averaged: 3 of 10 and 5 of 5 show as 8 of 15.
            var researches = ResearchTreeLayout
                .Of(category)
                .Where(spot => IsResearchAvailable((int)spot.Type))
                .Select(spot => Game.Instance.Researches[(int)spot.Type])
                .ToList();
            progress.Show(
                researches.Sum(research => research.CurrentLevel),
                researches.Sum(research => research.MaxLevel)
            );
        }
    }

    /// <summary>
    /// Supply takes the default arm, as would a category added to the layout without an arm of its
    /// own.
    /// </summary>
    private static (string Left, string Middle, string Right) EmblemOf(Category category) =>
        category switch
        {
            Category.Economy => ("foodProduction", "constructionSpeed", "stoneProduction"),
            Category.Military => ("longbowmen", "royalGuard", "heavyCavalry"),
            Category.Combat => ("advancedVault", "troopAttack", "marchSlot"),
            _ => ("troopHealth2", "unlockSupplySlot", "suppliesActiveTime"),
        };

    private Button Door(Category category)
    {
        var (term, (left, middle, right)) = (ResearchTreeLayout.TermOf(category), EmblemOf(category));
        // The middle icon comes last so that it lies over the other two. It reaches 110 to each
        // side and the outer icons begin 66 from the centre, so they overlap by 44.
        var emblem = Ui.Stack(
            Theme.Icon("fx_glow", 300).Anchor(Align.Center).Opacity(0.6f),
            Theme.Icon(left, 140).Anchor(Align.Center, -136, -40),
            Theme.Icon(right, 140).Anchor(Align.Center, 136, -40),
            Theme.Icon(middle, 220).Anchor(Align.Center, 0, 10)
        );
        // The assignment yields the tuple it stores, so the card and _doors share the same label
        // and bar.
        var (name, progress) = _doors[category] = (Theme.Heading(term).Centered(), Theme.ProgressBar());
        var card = Theme.Card(
            emblem.MinHeight(240).Grow().Background("frame_well_dark"),
            name,
            Theme.Caption($"ResearchCategory{term}Description").Centered().Height(80),
            progress
        );
        return Ui.Button(card, () => GameManager.Instance.uiScripts.uiResearchTrees.SetResearchCategory(category))
            .Grow()
            .Named(term);
    }
}
