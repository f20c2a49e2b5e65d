using System.Security.Cryptography;
using System.Text;

namespace Zund.Protocol;

/// <summary>The desktop store's stand-in for a signature. It shows damage but not forgery: no money is at stake.</summary>
public static class ReceiptSeal
{
    public static string Of(string purchaseData) =>
        Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(purchaseData)));
}
