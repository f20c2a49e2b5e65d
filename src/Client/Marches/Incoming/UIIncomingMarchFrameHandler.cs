namespace tovo.Marches;

/// <summary>Lights the screen's edges while marches are incoming: red if any is hostile, else blue.</summary>
public sealed class UIIncomingMarchFrameHandler : View
{
    public Image Frame { get; private set; } = null!;

    public void UpdateView()
    {
        var marches = GameManager.Instance.PlayerIncomingMarches;
        Frame.SetActive(marches.Count > 0);
        Frame.Color = Color.Hex(marches.Any(march => march.IsHostile) ? 0xFF0000u : 0x0000FFu);
    }

    protected override Node Build() => Frame = Ui.Image("incoming_frame").Cover().IgnoresInput().Hidden();

    protected override void OnEnabled() => WhileEnabled(GameManager.UpdateIncomingMarches.Subscribe(UpdateView));

    protected override void OnStarted() => UpdateView();
}
