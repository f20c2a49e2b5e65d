/*
 * Covers helpers for dictionaries, geometry, clearing of nodes and web requests. The first two are
 * called directly, while the others need a blank game whose frames the test advances by hand. The
 * web test plays the server itself on a local socket.
 */
using System.Net;
using System.Net.Sockets;
using tovo;

namespace Zund.Client.Tests.Core;

/// <summary>Shared helpers that no screen happens to call.</summary>
public class HelperScenarios
{
    [Fact]
    public void ADictionaryIsFilledOnDemandAndSearchedByValue()
    {
        Dictionary<string, int> counts = [];
        counts.UpdateOrInsert("a", 1).UpdateOrInsert("a", 2);

        // GetOrInsertNew stores the default, so "b" now exists with 0 and the fallback 7 applies
        // to the absent "c" alone. Find returns the matching value, not its key.
        Assert.True(counts.GetOrInsertNew("b").IsDefault());
        Assert.Equal((0, 7), (counts.GetOrDefault("b", 7), counts.GetOrDefault("c", 7)));
        Assert.Equal(2, counts.Find(count => count > 0));
    }

    /// <summary>
    /// The rectangle covers x 0 to 4 and y 0 down to -4. From (-5, 3) the line to (5, -1) crosses y
    /// = 0 at x = 2.5 and touches; the one to (5, 2) stays above, and the one to (-3, -1) ends to
    /// the left.
    /// </summary>
    [Theory]
    [InlineData(5, -1, true)]
    [InlineData(5, 2, false)]
    [InlineData(-3, -1, false)]
    public void ARectangleHangsDownFromItsY(float x, float y, bool touches) =>
        Assert.Equal(touches, MathUtils.LineIntesectsRect(new(-5, 3), new(x, y), new Rect(0, 0, 4, 4)));

    [Scenario]
    public void OneWayOfClearingIsAtOnceAndTheOtherAtTheFramesEnd()
    {
        using var game = Play.Blank();
        var (now, later) = (new Node("Now", Stage.Root), new Node("Later", Stage.Root));
        now.AddChild(new Node("Child"));
        later.AddChild(new Node("Child"));

        Assert.Empty(now.Clear().Children);
        // Called by its class name because an instance method wins over an extension method in C#.
        // This version leaves the child in place until a frame has passed.
        Assert.Single(TransformExtensions.Clear(later).Children);
        game.Frames();
        Assert.Empty(later.Children);
    }

    [Scenarios]
    [InlineData("", "200 OK", "answer: hi")]
    [InlineData("", "404 Not Found", "failed")]
    [InlineData("say=hi+all", "200 OK", "answer: hi")]
    public void AWebRequestIsAnsweredOnTheMainThread(string form, string status, string expected)
    {
        using var game = Play.Blank();
        // Port 0 lets the system pick a free port, which is then read from LocalEndpoint.
        using var site = new TcpListener(IPAddress.Loopback, 0);
        site.Start();
        string? outcome = null;

        var (web, url) = (new Node("Web", Stage.Root).Add<HTTPRequestManager>(), $"http://{site.LocalEndpoint}/");
        if (form == "")
            web.GET(url, null, Succeed, Fail);
        else
            web.POST(url, new Dictionary<string, string> { ["say"] = "hi all" }, null, Succeed, Fail);
        // Blocks until the client connects, so the request has to go out without any frame being
        // run.
        using var visitor = site.AcceptTcpClient();
        var (request, body) = (new StreamReader(visitor.GetStream()), new char[form.Length]);
        // The blank line ends the headers. The body is then read by its known length, which is
        // zero for a GET.
        while (request.ReadLine() != "") { }
        request.ReadBlock(body);
        Assert.Equal(form, new string(body));
        visitor
            .GetStream()
            .Write(System.Text.Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: 2\r\n\r\nhi"));
        // Frames are run by hand so that the callback can arrive; the limit of 3000 tries, at
        // least 30 seconds, keeps a lost answer from hanging the test.
        for (var tries = 0; outcome == null && tries < 3000; tries++, Thread.Sleep(10))
            game.Frames();

        Assert.Equal(expected, outcome);

        void Succeed(string text) => outcome = $"answer: {text}";
        void Fail(string error) => outcome = "failed";
    }
}
