/*
 * Proves that Picture refuses a screen with a defect. APictureFailsOn shows a single node from
 * Faulty and expects a PlayException whose message names the fault. A new kind of fault needs both
 * an InlineData line and an arm in Faulty's switch.
 */
namespace Zund.Client.Tests;

public class GalleryFaultTests
{
    [Scenarios]
    [InlineData("exception", "failed in Update")]
    [InlineData("term", "Missing term")]
    [InlineData("sprite", "Missing sprite")]
    [InlineData("overflow", "overflows its box")]
    [InlineData("edge", "runs off the screen")]
    [InlineData("word", "overflows its box")]
    [InlineData("ellipsis", "is cut short")]
    [InlineData("small", "shrinks to size")]
    [InlineData("glyph", "no font draws")]
    [InlineData("row", "sticks out")]
    [InlineData("collision", "runs into")]
    [InlineData("button", "has no handler")]
    public void APictureFailsOn(string fault, string message)
    {
        using var game = Play.Blank();
        // Building the node, showing it and taking the picture all happen inside the lambda, so
        // the fault may surface at any of these steps.
        var failure = Assert.Throws<PlayException>(() => game.Show(Ui.Column(0, Faulty(fault))).Picture());
        Assert.Contains(message, failure.Message);
    }

    /// <summary>
    /// The last arm builds the button without a handler and also catches unknown words, so a
    /// misspelt fault shows up as a wrong message. In the row case, 180 of space and a label of 200
    /// need 380 in a row only 200 wide.
    /// </summary>
    private static Node Faulty(string fault) =>
        fault switch
        {
            "exception" => Node.With<Thrower>().Node,
            "term" => Ui.Label(Localization.Get("NoSuchTerm")).Node,
            "sprite" => Ui.Image("no_such_sprite").Size(100).Node,
            "overflow" => Ui.Label("Far more words than the box can hold").Size(60, 30).Node,
            "edge" => Ui.Label("Wider than the screen").Size(3000, 100).Node,
            "word" => Ui.Label("Длинное предупреждение").Width(150).Node,
            "ellipsis" => Ui.Label("Far more words than the box can hold").Ellipsis().Width(200).Node,
            "small" => Ui.Label("Rather many words").OneLine().Shrink(0.3f).Width(140).Node,
            "glyph" => Ui.Label("\U00016FE1\U00017000\U0003134A").Node,
            "row" => Ui.Row(0, Ui.Space(180), Ui.Label("Pushed out").Width(200)).Width(200),
            "collision" => Ui.Stack(Ui.Label("One text"), Ui.Label("Another")),
            _ => Ui.Label("Idle").Node.Add<Button>().Node,
        };

    /// <summary>
    /// Throws when a frame runs and not when the node is built, which is what makes the failure one
    /// of Update.
    /// </summary>
    private sealed class Thrower : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException();
    }
}
