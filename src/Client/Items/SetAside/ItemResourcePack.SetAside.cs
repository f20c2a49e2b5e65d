namespace tovo.Items;

// What nothing calls now.
public sealed partial class ItemResourcePack
{
    public int GetNumberOfItemsObtained() => YieldsPieces ? ChestItemsAmount : m_Items.Count;
}
