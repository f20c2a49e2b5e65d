/*
 * Tells which extra a SystemMessage carries; its constructor leaves Normal, the zero value, when
 * no case matches.
 */
namespace tovo.Chat;

public enum SystemMessageType
{
    Normal,
    Link,
    Promotion,
    Reward,
}
