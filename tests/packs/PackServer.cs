/*
 * Serves the files of a folder over TLS on the local machine, so that downloads and their troubles
 * can be tried for real. The constructor starts Listen, which hands each connection to an Answer
 * of its own; that reads one request, notes it in Asked, replies and closes. The public fields are
 * looked at during each answer, so a test can change the behaviour between two requests.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Tests;

/// <summary>A small real web server with a certificate of its own. It serves the files of a folder, encrypted.</summary>
sealed class PackServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly string folder;

    public X509Certificate2 Certificate { get; } = MakeCertificate();
    public string Address { get; }
    /// <summary>What was asked for, in this order.</summary>
    public List<string> Asked { get; } = [];
    /// <summary>It ends every answer after so many bytes.</summary>
    public int MostBytes = int.MaxValue;
    /// <summary>It does not end it, but falls silent.</summary>
    public bool Hangs;
    public bool TellsLength = true;
    /// <summary>Somebody waits in vain.</summary>
    public volatile bool IsSilent;

    public PackServer(string folder)
    {
        this.folder = folder;
        listener.Start();
        // Port 0 lets the system choose a free one, which is known only after Start.
        Address = $"https://localhost:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        _ = Listen();
    }

    /// <summary>
    /// Stopping makes the waiting accept throw, which Listen takes as its end.
    /// </summary>
    public void Dispose() => listener.Stop();

    static X509Certificate2 MakeCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        names.AddDnsName("localhost");
        request.CertificateExtensions.Add(names.Build());
        using var made = request.CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
        return X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pfx), null);
    }

    async Task Listen()
    {
        try { while (true) _ = Answer(await listener.AcceptTcpClientAsync()); }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { }
    }

    async Task Answer(TcpClient client)
    {
        try
        {
            using (client)
            using (var stream = new SslStream(client.GetStream()))
            {
                await stream.AuthenticateAsServerAsync(Certificate);
                using var reader = new StreamReader(stream);
                string path = (await reader.ReadLineAsync())!.Split(' ')[1];
                while (await reader.ReadLineAsync() is { Length: > 0 }) { }
                // Answers may run side by side, hence the lock. Only the name after the last slash
                // is kept.
                lock (Asked) Asked.Add(path[(path.LastIndexOf('/') + 1)..]);
                // The leading slash has to go, since Path.Combine drops the folder before a rooted
                // path.
                string file = Path.Combine(folder, path[1..]);
                byte[] content = File.Exists(file) ? File.ReadAllBytes(file) : [];
                // The full length is told even when MostBytes cuts the answer: 1000 bytes with
                // MostBytes 300 promise 1000 and bring 300.
                string length = TellsLength ? $"Content-Length: {content.Length}\r\n" : "";
                string head = $"HTTP/1.1 {(File.Exists(file) ? "200 OK" : "404 Not Found")}\r\n{length}Connection: close\r\n\r\n";
                await stream.WriteAsync(Encoding.ASCII.GetBytes(head));
                await stream.WriteAsync(content.AsMemory(0, Math.Min(content.Length, MostBytes)));
                await stream.FlushAsync();
                // Returning closes the connection. Only a cut answer with Hangs keeps it open, for
                // up to a minute, and IsSilent tells of it.
                if (!Hangs || MostBytes >= content.Length) return;
                IsSilent = true;
                await Task.Delay(60000);
            }
        }
        catch (Exception e) when (e is IOException or SocketException or System.Security.Authentication.AuthenticationException) { }
    }
}
