/*
 * Checks that Dumper ends an endless object graph at maxDepth, writing an ellipsis for what lies
 * deeper.
 */
using K.Debug;

namespace Zund.Client.Tests.Analytics;

public class DumperTests
{
    private sealed class Link
    {
        public int[] Numbers = [1];
        public Link? Next { get; set; }
    }

    [Fact]
    public void A_cycle_is_cut_off_at_the_greatest_depth()
    {
        var link = new Link();
        // The object points to itself, so nothing but the depth limit can end the dump.
        link.Next = link;

        Assert.Equal(
            """
            Link (
              (Int32[]) Numbers = Int32[] [
                1,
              ];
              (Link) Next = Link (
                (Int32[]) Numbers = Int32[] ...;
                (Link) Next = Link ...;
              );
            )
            """.ReplaceLineEndings("\r\n"),
            Dumper.Dump(link, indent: 2, verbose: true, maxDepth: 1)
        );
    }
}
