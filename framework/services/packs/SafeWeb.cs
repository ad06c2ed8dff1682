using System.Security.Cryptography.X509Certificates;

namespace ZUB;

/// <summary>The way to a server: always encrypted, and only to one whose certificate is trusted.</summary>
public static class SafeWeb
{
    static readonly PerRun<HttpClient> client = new(() => Make(null));

    public static HttpClient Client => client.Value;

    /// <summary>Trusts this one certificate in place of those that the system knows: for a server of one's own.</summary>
    public static void TrustOnly(X509Certificate2 certificate) => client.Value = Make(certificate);

    static HttpClient Make(X509Certificate2? trusted)
    {
        var handler = new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(30) };
        if (trusted != null)
            handler.SslOptions.CertificateChainPolicy = new()
            {
                TrustMode = X509ChainTrustMode.CustomRootTrust, CustomTrustStore = { trusted }, RevocationMode = X509RevocationMode.NoCheck,
            };
        return new(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }
}
