/*
 * Gives access to the training, hospital and troop information screens, asking ScreenManager at
 * each access.
 */
namespace tovo.UI;

public partial class UIManager
{
    public UIWindowTraining UITrainingWindow => ScreenManager.GetScreen<UIWindowTraining>();
    public UIWindowHospital UIWindowHospital => ScreenManager.GetScreen<UIWindowHospital>();
    public UIWindowTroopInfo UIWindowTroopInfo => ScreenManager.GetScreen<UIWindowTroopInfo>();
}
