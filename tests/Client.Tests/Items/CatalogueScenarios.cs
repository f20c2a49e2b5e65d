/*
 * Compares the client's item catalogue with the server's own list, using games started from saved
 * players. One scenario walks the whole catalogue for ids, classes, texts and info actions; the
 * other pins the buttons and label of chosen ids. Both let an item fill a RecordingCell, which
 * keeps the texts, buttons and callbacks it was given, so no window has to be open.
 */
using Zund.LocalServer.Items;

namespace Zund.Client.Tests.Items;

/// <summary>The server's catalogue as the client reads it.</summary>
public class CatalogueScenarios
{
    [Scenario]
    public void EveryKindIsThereAndEveryItemAndBonusHasItsTexts()
    {
        using var game = Play.From(Saves.Maxed);
        var catalogue = Game.Instance.Items.Catalogue;
        // Reflection finds the concrete Item subclasses, so adding a class without any catalogue
        // entry makes the Except below non-empty and fails.
        var kinds = typeof(Item).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Item)) && !type.IsAbstract);

        // Sequences are compared in order, so a reordered catalogue fails as well as an incomplete
        // one.
        Assert.Equal(ItemCatalogue.All.Select(item => item.Id), catalogue.Select(item => item.IntegerId));
        Assert.Empty(kinds.Except(catalogue.Select(item => item.GetType())));
        foreach (var item in catalogue)
        {
            var cell = new RecordingCell();
            item.SetItemForDisplay(cell, useButtonVisible: true);
            // At least one character and no braces: an empty text fails, and so does an unfilled
            // placeholder like "{0}".
            Assert.All([.. cell.Texts, item.GetTooltipDescription()], text => Assert.Matches("^[^{}]+$", text));
            Assert.DoesNotContain("shall not be named", item.GetTitle());
        }

        foreach (var item in catalogue.DistinctBy(item => item.GetIconSpriteName()))
        {
            var cell = new RecordingCell();
            item.SetItemForDisplay(cell, useButtonVisible: true);
            cell.OnInfo?.Invoke();
        }
        Assert.All(
            ItemsHandler.AvailableBoosts.Values,
            name => Assert.True(Localization.Has(name + "Title") && Localization.Has(name + "Description"), name)
        );
        Assert.All(Bonuses.Names.Skip(1), Assert.NotEmpty);
    }

    [Scenario]
    public void KindsChooseTheirButtonsAndLabels()
    {
        using var game = Play.From(Saves.NewPlayer);
        (int Id, string Owned, string ForSale, string Label)[] rows =
        [
            (11, "use", "use buy", ""),
            (16, "use", "buy", ""),
            (104, "use", "buy", "60 Minutes"),
            (107, "use", "buy", "24 Hours"),
            (108, "use", "buy", "3 Days"),
            (143, "use", "buy", "70%"),
            (211, "use", "use buy", "20%"),
            (431, "", "buy", "100"),
            (502, "info", "buy", ""),
            (503, "use", "buy", ""),
            (520, "info", "buy", ""),
            (551, "info", "buy", ""),
            (670, "", "", ""),
            (751, "", "buy", ""),
        ];

        Assert.All(
            rows,
            row =>
            {
                var (item, owned, forSale) = (
                    Game.Instance.Items.GetItem(row.Id)!,
                    new RecordingCell(),
                    new RecordingCell()
                );
                item.SetItemForDisplay(owned, useButtonVisible: true);
                item.SetItemForBuy(forSale);
                // The id stands on both sides so that a failure names its row. The label comes
                // from the owned cell.
                Assert.Equal(row, (row.Id, owned.Buttons, forSale.Buttons, owned.Label));
            }
        );
    }
}
