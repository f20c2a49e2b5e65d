/*
 * Values of GameManager.ActiveGameViewProperty, which starts at City.
 */
namespace tovo.Core;

public enum GameView
{
    City,
    Kingdom,
}
