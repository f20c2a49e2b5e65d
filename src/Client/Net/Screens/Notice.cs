using static Zund.Engine.Ui;

namespace tovo.Net;

/// <summary>The look shared by the notices about the connection.</summary>
public static class Notice
{
    public static Node Over(int order, Node content) =>
        Canvas(order).With(Box(Color.Black.WithAlpha(0.6f)).Cover().BlocksInput(), content.Align(Align.Center)).Node;

    public static Node Card(string icon, Label title, Label message, params Node?[] buttons) =>
        Column(
                32,
                [
                    title.Centered().FontSize(52),
                    Image(icon).Size(180).Align(Align.Center),
                    message.Centered(),
                    .. buttons,
                ]
            )
            .Pad(64)
            .Width(900)
            .Background("frame_dialog_dark");

    public static Button Action(Label label, Action onClick) =>
        Button(Stack(label.Centered()).Background("button_green").Size(480, 120), onClick).Align(Align.Center);
}
