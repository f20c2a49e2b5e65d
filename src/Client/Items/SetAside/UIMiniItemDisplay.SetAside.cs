namespace tovo.Items;

// What nothing calls now.
public sealed partial class UIMiniItemDisplay
{
    public void Set(QuestTooltipItem reward) => Show(reward, reward.GetIconName(), ItemRarity.None, amount: null);
}
