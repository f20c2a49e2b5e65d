/*
 * Names the stages of linking; FacebookLinkFlow resumes only SelectAccount and Confirm.
 */
namespace tovo.Accounts;

public enum FacebookConnectionStatus
{
    Ready,
    SelectAccount,
    Confirm,
    Failed,
    Cancel,
    Succes,
}
