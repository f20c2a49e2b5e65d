/*
 * Adds a button that uses several of an item at once: UseSeveralButton builds it,
 * SetupMultipleUseItem sets the count and a tap sends that count. Until it is built, the button
 * and its label are null and the calls on them do nothing.
 */
namespace tovo.Items;

// What nothing calls now.
public partial class UIItem
{
    private Button? useMultipleButton;
    private Label? useMultipleLabel;
    private int multipleUseCount;

    public void SetSmallLayout() => amount.SetActive(false);

    /// <summary>Offers to use that many with one tap; 0 withdraws the offer.</summary>
    public void SetupMultipleUseItem(int cnt)
    {
        multipleUseCount = cnt;
        useMultipleButton?.SetActive(cnt > 0);
        useMultipleLabel?.Text = Utils.FormatCount(cnt);
    }

    public void OnMultipleUseClicked()
    {
        // Hidden first, so that the same count is not offered again until SetupMultipleUseItem
        // sets a new one.
        useMultipleButton?.SetActive(false);
        Manager.UseItem(Item!, (uint)multipleUseCount, Timer);
    }

    private Button UseSeveralButton() =>
        useMultipleButton = Sized(Theme.Button(out useMultipleLabel, null, OnMultipleUseClicked, Tone.Blue).Spending())
            .Named("Use Several");
}
