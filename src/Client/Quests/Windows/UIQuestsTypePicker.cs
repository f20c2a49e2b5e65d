namespace tovo.Quests;

/// <summary>On a button: chooses the section of the quests window.</summary>
public sealed class UIQuestsTypePicker(QuestsType QuestType) : ButtonBehaviour
{
    protected override bool IsAction => false;

    public override void OnClick() => GameManager.Instance.uiScripts.uiEmpireQuests.PickQuestsTypes(QuestType);
}
