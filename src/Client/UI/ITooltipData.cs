namespace tovo.UI;

/// <summary>Something that a tooltip can describe.</summary>
public interface ITooltipData
{
    string GetTooltipTitle();
    string GetTooltipDescription();

    /// <summary>The short value text shown beside its icon.</summary>
    string GetStoreTypeDisplay();
}
