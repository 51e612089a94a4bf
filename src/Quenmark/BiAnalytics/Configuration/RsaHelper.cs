using System.Security.Cryptography;

namespace Quenmark.BiAnalytics.Configuration;

public static class RsaHelper
{
    /// <summary>Encrypts texts that only the owner of the private key may read.</summary>
    /// <param name="publicKey">As PEM.</param>
    public static AsymmetricKeyExchangeFormatter CreateEncryptEngine(string publicKey)
    {
        RSA key = RSA.Create();
        key.ImportFromPem(publicKey);
        return new RSAPKCS1KeyExchangeFormatter(key);
    }
}
