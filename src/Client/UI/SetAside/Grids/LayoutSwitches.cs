namespace tovo.UI;

/// <summary>The switches that the grids and tables of the older windows share.</summary>
public static class LayoutSwitches
{
    extension(Layout layout)
    {
        public bool hideInactive
        {
            get => !layout.CountsHidden;
            set => layout.CountsHidden = !value;
        }

        /// <summary>By name.</summary>
        public bool sorted
        {
            get => layout.SortsByName;
            set => layout.SortsByName = value;
        }

        /// <summary>True asks for a layout before the next picture.</summary>
        public bool repositionNow
        {
            set
            {
                if (value)
                    layout.Widget.Invalidate();
            }
        }
    }
}
