namespace tovo.UI;

/// <summary>A small window that is drawn over the named screens, so the one that opens it stays in sight.</summary>
public interface IFloatsOverScreens;
