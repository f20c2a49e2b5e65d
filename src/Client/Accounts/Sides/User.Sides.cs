namespace tovo.Core;

public partial class User
{
    /// <summary>After a change of side, asks for the new side's first avatar.</summary>
    public void CheckIfAvatarIsCorrect()
    {
        if (PlayerSide != PlayerSide.None && (uint)PlayerSide != AvatarID / AvatarsPerSide)
            GameManager.Instance.ChangeUserAvatar((int)PlayerSide * (int)AvatarsPerSide + 1);
    }
}
