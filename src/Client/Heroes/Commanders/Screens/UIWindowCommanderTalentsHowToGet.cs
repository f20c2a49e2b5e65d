/*
 * Lists one row for each way to obtain the part of the attached talent, and fills the list anew at
 * each showing.
 */
namespace tovo.Heroes;

/// <summary>The ways to come by a talent's parts.</summary>
[NamedScreen(Constants.WINDOW_COMMANDER_TALENT_HOW_TO_GET, Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UIWindowCommanderTalentsHowToGet : TalentPartsScreen
{
    private ScrollView itemsScrollRect = null!;

    protected override void OnShow()
    {
        KeepUpToDate(ShowTalent);
        // Rows of the previous showing would otherwise stay above the new ones. A talent without a
        // part item leaves the list empty.
        itemsScrollRect.Content.DestroyChildren();
        foreach (var origin in AttachedTalent.PartItem?.HowToObtain ?? [])
            Node.With<CommanderTalentHowToGetItem>()
                .In(itemsScrollRect.Content)
                .SetupFor(AttachedCommander, TalentSlotIndex, origin);
    }

    protected override Node Build() =>
        Theme.DialogBox(Theme.Title("HowToGetMedalsTitle"), Close, Header(), itemsScrollRect = Theme.List());
}
