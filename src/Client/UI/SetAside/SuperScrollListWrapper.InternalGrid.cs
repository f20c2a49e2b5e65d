namespace tovo.UI;

public sealed partial class SuperScrollListWrapper
{
    /// <summary>The list's cells by width and height. Set the arrangement first.</summary>
    public sealed class InternalGrid(SuperScrollListWrapper list)
    {
        public enum Arrangement
        {
            Horizontal,
            Vertical,
        }

        public Arrangement arrangement
        {
            get => IsVertical ? Arrangement.Vertical : Arrangement.Horizontal;
            set =>
                (list.View.Horizontal, list.View.Vertical) = (
                    value == Arrangement.Horizontal,
                    value == Arrangement.Vertical
                );
        }

        /// <summary>Where the cells gather when they do not fill the view.</summary>
        public Align pivot
        {
            get => list.Widget.ChildAlignment ?? Align.TopLeft;
            set => list.Widget.ChildAlignment = value;
        }

        public float cellWidth
        {
            get => IsVertical ? list.CellBreadth : list.CellLength;
            set => SetExtent(isAlong: !IsVertical, value);
        }

        /// <summary>Lines always run downwards, whatever the sign.</summary>
        public float cellHeight
        {
            get => IsVertical ? list.CellLength : list.CellBreadth;
            set => SetExtent(isAlong: IsVertical, value);
        }

        public int maxPerLine
        {
            get => list.PerLine;
            set => list.PerLine = value;
        }

        private bool IsVertical => list.View.Vertical;

        /// <summary>Every pooled item, in use or not, in the order of their numbers.</summary>
        public List<Node> GetChildList(SuperScrollListWrapper wrapper) => [.. wrapper.Pool];

        public void Reposition(SuperScrollListWrapper wrapper) => wrapper.Widget.LayOut();

        private void SetExtent(bool isAlong, float extent)
        {
            if (isAlong)
                list.CellLength = Math.Abs(extent);
            else
                list.CellBreadth = Math.Abs(extent);
        }
    }
}
