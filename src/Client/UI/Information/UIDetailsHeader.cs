/*
 * Shows either one section heading or a line of column captions, whichever Init was called last,
 * since Show empties the holder before adding the new head.
 */
namespace tovo.UI;

/// <summary>The head of a table in an <see cref="InformationView"/>.</summary>
public sealed class UIDetailsHeader : View
{
    private Node _holder = null!;

    public void Init(string header) => Show(Theme.Section(Theme.Heading(text: header)));

    /// <summary>
    /// A single caption is aligned left; with two or more, each is centred.
    /// </summary>
    public void Init(string[] headers) =>
        Show(
            Theme.TableHeader([
                .. headers.Select(header =>
                    Theme
                        .Strong(text: header)
                        .FontSize(30)
                        .TextAlign(headers.Length == 1 ? Align.Left : Align.Center)
                        .Node
                ),
            ])
        );

    protected override Node Build() => _holder = Ui.Column();

    private void Show(Node head)
    {
        _holder.DestroyChildren();
        _holder.AddChild(head);
    }
}
