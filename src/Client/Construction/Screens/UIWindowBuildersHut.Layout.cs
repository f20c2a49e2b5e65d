/*
 * Builds the builders hut dialog from top to bottom: intro, running work, idle builders, then two
 * gold cards about the second builder. The parts that come and go are kept in fields, and the
 * Refresh path switches them on and off. FreeBuilder and Offer are templates for the repeated
 * cards.
 */
namespace tovo.Construction;

public sealed partial class UIWindowBuildersHut
{
    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title(BuildingsTypes.NameTerm(BuildingsTypes.BUILDERS_HUT)),
            Close,
            Ui.Row(
                Theme.Gap,
                Theme.Icon(BuildingPicture.Of(BuildingsTypes.BUILDERS_HUT, level: 10), 280),
                Theme.Body("BuildersHutIntro").Grow()
            ),
            _content = Ui.Column(Theme.SmallGap),
            _emptyState = Ui.Column(Theme.SmallGap, FreeBuilder(), _freeBuilder2 = FreeBuilder()),
            _activateSecondBuilderRow = Offer(
                _activateSecondBuilderTitle = Theme.Strong(),
                _activateSecondBuilderDescription = Theme.Caption(),
                Theme.Button("BuildersHutActivate", ActivateSecondBuilderAction).Spending().Small()
            ),
            _hireBuilderStatus = Offer(
                Theme.Strong("BuildersHutSecondBuilder"),
                _hireBuilderDescription = Theme.Caption(),
                _hireBuilderButton = Theme.GoldButton(out _hireBuilderPrice, HireBuilder, "BuildersHutHire").Small(),
                _useBuilderButton = Theme.UseButton(HireBuilder).Small(),
                _activateVIPButton = Theme.Button("BuildersHutActivateVip", ActivateVip, Tone.Gold).Small()
            )
        );

    private Node FreeBuilder() =>
        Theme.CardRow(
            Theme.Slot("builder_portrait"),
            Ui.Column(4, Theme.Strong("BuildersHutFreeTitle"), Theme.Caption("BuildersHutFreeDescription")).Grow(),
            Theme.Button("Build", BuildAction).Deciding().Small()
        );

    /// <summary>
    /// The buttons are spread in after the text column, so they stand at the right end in the order
    /// given.
    /// </summary>
    private static Node Offer(Label title, Label description, params Node[] buttons) =>
        Theme.Card(
            Tone.Gold,
            Ui.Row(Theme.Gap, [Theme.Slot("builderSlot2"), Ui.Column(4, title, description).Grow(), .. buttons])
        );
}
