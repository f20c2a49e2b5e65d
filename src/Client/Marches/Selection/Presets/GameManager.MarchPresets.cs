namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Stores the preset, and closes its editor, once the server has taken it.</summary>
    public void SaveMarchPreset(
        string presetType,
        string presetName,
        int presetSlot,
        JsonObject marchPreset,
        bool lordActive
    ) => StartRoutine(ISaveMarchPreset(presetType, presetName, presetSlot, marchPreset, lordActive));

    public void ResetMarchPreset(ItemResetMarchPreset itemResetMarchPreset, int slotIndex) =>
        StartRoutine(IResetMarchPreset(itemResetMarchPreset, slotIndex));

    private IEnumerator ISaveMarchPreset(
        string presetType,
        string presetName,
        int presetSlot,
        JsonObject marchPreset,
        bool lordActive
    )
    {
        var response = new Response();
        JsonObject preset = new() { ["troops"] = marchPreset.DeepClone() };
        if (lordActive)
            preset["hero"] = 1;
        yield return BehindLoader(
            m_RequestManager.SaveMarchPreset(response, presetType, presetName, presetSlot, marchPreset, lordActive)
        );
        if (!response.Succeeded)
        {
            Log.Warning("ERROR SAVING PRESET: {0}", response.Message);
            ExplainMarchRefusal(response);
            yield break;
        }
        Log.Information("March Preset SAVED{0}", response.Message);
        Game.Instance.MarchPresets[presetSlot] = new JsonObject
        {
            ["type"] = presetType,
            ["name"] = presetName,
            ["slot"] = presetSlot,
            ["preset"] = preset,
        };
        UIWindow.CheckAndHideWindow(uiWindows.marchTroopSelector);
    }

    private IEnumerator IResetMarchPreset(ItemResetMarchPreset item, int slotIndex)
    {
        var response = new Response();
        yield return BehindLoader(m_RequestManager.UsePresetItem(response, item.Id, slotIndex));
        if (response.Succeeded)
        {
            Game.Instance.MarchPresets.Remove(slotIndex);
            Log.Information("Reset OK {0}", response.Message);
        }
        else
        {
            Log.Warning("Reset not OK {0}", response.Message);
            ExplainMarchRefusal(response);
        }
        UIWindow.CheckAndHideWindow(uiWindows.marchTroopSelector);
    }
}
