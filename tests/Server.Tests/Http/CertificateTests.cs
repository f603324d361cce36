/*
 * Checks the options --certificate and --certificateKey, from reading the files to a real HTTPS
 * request. Sign makes the certificates, and Write puts them as PEM files into a temporary folder,
 * which Dispose deletes. One test starts a server with a chain of three and asks it as a client
 * that knows only the root. The other feeds CommandLine.Read unusable files and expects the
 * refusal to name the culprit.
 */
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Gloamfield.Server.Tests.Http;

public sealed class CertificateTests : IDisposable
{
    /// <summary>
    /// Lies a day back, so that the certificates are already valid when a test uses them.
    /// </summary>
    private static readonly DateTimeOffset Start = DateTimeOffset.UtcNow.AddDays(-1);

    /// <summary>
    /// xUnit makes a new instance for each test case, so each one has its own folder.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield");

    [Fact]
    public async Task A_client_that_knows_only_the_root_accepts_a_certificate_that_another_one_has_signed()
    {
        using var root = Sign("Root", null);
        using var between = Sign("Between", root);
        using var own = Sign("localhost", between, isAuthority: false);
        string[] files =
        [
            "--certificate", Write("cert.pem", $"{own.ExportCertificatePem()}\n{between.ExportCertificatePem()}"),
            "--certificateKey", Write("key.pem", KeyOf(own)),
        ];
        var options = CommandLine.Read(["--url", "https://127.0.0.1:0", "--database", ":memory:", .. files]);
        await using var server = await GameServer.StartAsync(options);
        using var handler = new SocketsHttpHandler();
        // The client trusts the root alone and may not download what is missing, so the chain
        // holds only if the server sends the middle certificate along.
        handler.SslOptions.CertificateChainPolicy = new X509ChainPolicy
        {
            TrustMode = X509ChainTrustMode.CustomRootTrust, CustomTrustStore = { root }, RevocationMode = X509RevocationMode.NoCheck,
            DisableCertificateDownloads = true,
        };
        using var client = new HttpClient(handler);

        // Port 0 lets the system choose, so the real port comes from server.Url. The host must be
        // localhost, the name in the certificate.
        using var reply = await client.GetAsync($"https://localhost:{new Uri(server.Url).Port}/serverState.json");

        Assert.Equal(HttpStatusCode.OK, reply.StatusCode);
    }

    /// <summary>
    /// In order: https without any certificate, files that do not exist, a text that is no
    /// certificate, a good certificate with a text for a key, and a good one with the key of
    /// another.
    /// </summary>
    [Theory]
    [InlineData(null, null, "--certificate")]
    [InlineData("no.pem", "no.pem", "no.pem")]
    [InlineData("text.pem", "text.pem", "text.pem")]
    [InlineData("cert.pem", "text.pem", "text.pem")]
    [InlineData("cert.pem", "other.pem", "other.pem")]
    public void One_that_cannot_be_used_is_named(string? certificate, string? key, string named)
    {
        using var own = Sign("localhost", null);
        using var other = Sign("localhost", null);
        Write("text.pem", "This was a certificate once.");
        Write("cert.pem", own.ExportCertificatePem());
        Write("other.pem", KeyOf(other));
        string[] files = certificate == null ? [] : ["--certificate", PathOf(certificate), "--certificateKey", PathOf(key!)];

        // The refusal comes while the options are read, before any server is started.
        var refusal = Assert.Throws<FormatException>(() => CommandLine.Read(["--url", "https://127.0.0.1:0", .. files]));

        Assert.Contains(named, refusal.Message);
    }

    public void Dispose() => _folder.Delete(recursive: true);

    private static X509Certificate2 Sign(string name, X509Certificate2? by, bool isAuthority = true)
    {
        var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest($"CN={name}", key, HashAlgorithmName.SHA256);
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(isAuthority, false, 0, true));
        var names = new SubjectAlternativeNameBuilder();
        names.AddDnsName(name);
        request.CertificateExtensions.Add(names.Build());
        // A certificate may not outlast its issuer, or Create throws, so signed ones last eight
        // days and self-signed ones nine. Create returns the certificate without its private key,
        // which is why the key is added afterwards.
        return by == null
            ? request.CreateSelfSigned(Start, Start.AddDays(9))
            : request.Create(by, Start, Start.AddDays(8), RandomNumberGenerator.GetBytes(8)).CopyWithPrivateKey(key);
    }

    private static string KeyOf(X509Certificate2 certificate) => certificate.GetECDsaPrivateKey()!.ExportPkcs8PrivateKeyPem();

    private string PathOf(string name) => Path.Combine(_folder.FullName, name);

    private string Write(string name, string text)
    {
        File.WriteAllText(PathOf(name), text);
        return PathOf(name);
    }
}
