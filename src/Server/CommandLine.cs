/*
 * Builds the ServerOptions from command-line arguments and GLOAMFIELD_ environment variables. Read
 * first parses the arguments alone to reject unknown names, then lays them over the environment
 * and checks the addresses, the certificate and the documents folder before it fills the options.
 * IsAddress judges one address, ReadCertificates loads the PEM files, and the local function Value
 * parses the typed settings.
 */
using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Configuration;

namespace Gloamfield.Server;

/// <summary>Sets up a server for many from its arguments and environment.</summary>
public static class CommandLine
{
    /// <summary>
    /// A new setting has to be entered here as well as read below, or its argument is refused as
    /// unknown. Case doesn't matter in the comparison.
    /// </summary>
    private static readonly string[] Known =
    [
        "url", "certificate", "certificateKey", "database", "restore", "documents", "clientKey",
        "testers", "practiceStore", "daysAhead", "seed",
    ];

    /// <summary>Fails with a <see cref="FormatException"/> that says what is wrong.</summary>
    public static ServerOptions Read(string[] args)
    {
        // The configuration parser expects a value after each name, so the bare switch
        // --practice-store is rewritten with one; otherwise it would take the next argument as its
        // value. The arguments are built on their own so that the check for unknown names doesn't
        // cover environment variables.
        var given = new ConfigurationBuilder()
            .AddCommandLine([.. args.Select(arg => arg == "--practice-store" ? "--practiceStore=true" : arg)],
                new Dictionary<string, string> { ["--days-ahead"] = "daysAhead" })
            .Build();
        if (given.GetChildren().FirstOrDefault(setting => !Known.Contains(setting.Key, StringComparer.OrdinalIgnoreCase)) is { } unknown)
            throw new FormatException($"There is no setting --{unknown.Key}. --help lists them.");

        // The source added last wins, so an argument overrides the environment variable of the
        // same name.
        var settings = new ConfigurationBuilder().AddEnvironmentVariables("GLOAMFIELD_").AddConfiguration(given).Build();
        var url = settings["url"] ?? "http://127.0.0.1:57350;http://127.0.0.1:59090";
        if (url.Split(';', StringSplitOptions.RemoveEmptyEntries).FirstOrDefault(static address => !IsAddress(address)) is { } wrong)
            throw new FormatException($"\"{wrong}\" is no value for --url. --help shows some.");
        var certificates = settings["certificate"] is { } file ? ReadCertificates(file, settings["certificateKey"]) : [];
        if (certificates.Count == 0 && url.Contains("https:", StringComparison.OrdinalIgnoreCase))
            throw new FormatException($"The address {url} needs a certificate: give its files with --certificate and --certificateKey.");
        if (settings["documents"] is { } folder && !Directory.Exists(folder))
            throw new FormatException($"There is no folder {folder} for --documents.");

        return new ServerOptions
        {
            Url = url,
            Certificate = certificates.FirstOrDefault(),
            CertificateChain = [.. certificates.Skip(1)],
            Database = settings["database"] ?? "gloamfield.db",
            DailyCopies = true,
            Restore = settings["restore"],
            Documents = settings["documents"],
            ClientKey = settings["clientKey"] ?? "",
            Testers = Value<bool>("testers") ?? false,
            PracticeStore = Value<bool>("practiceStore") ?? false,
            Ahead = TimeSpan.FromDays(Value<double>("daysAhead") ?? 0),
            Seed = Value<int>("seed"),
        };

        // A missing setting gives null, which leaves the default to the caller; text that doesn't
        // parse throws. The invariant culture makes "0.5" mean the same on every machine.
        T? Value<T>(string name)
            where T : struct, IParsable<T> => settings[name] switch
            {
                null => null,
                var text when T.TryParse(text, CultureInfo.InvariantCulture, out var value) => value,
                var text => throw new FormatException($"\"{text}\" is no value for --{name}. --help shows some."),
            };
    }

    private static bool IsAddress(string text)
    {
        try
        {
            var address = BindingAddress.Parse(text);
            return address.Scheme.ToLowerInvariant() is "http" or "https"
                && address.Port is >= IPEndPoint.MinPort and <= IPEndPoint.MaxPort
                && (address.Host.StartsWith('[') || !address.Host.Contains(':')); // a port that is no number would open all addresses
        }
        catch (FormatException)
        {
            return false;
        }
    }

    /// <summary>A file as certificate authorities give it: the server's own certificate first, then those above it.</summary>
    private static X509Certificate2Collection ReadCertificates(string file, string? keyFile)
    {
        try
        {
            var certificates = new X509Certificate2Collection();
            certificates.ImportFromPemFile(file);
            // The import reads certificates without private keys, so the first is loaded again
            // together with its key. Without a key file, the key is looked for in the certificate
            // file itself.
            certificates[0] = X509Certificate2.CreateFromPemFile(file, keyFile);
            return certificates;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or CryptographicException or ArgumentException)
        {
            var files = keyFile == null ? file : $"{file} with {keyFile}";
            throw new FormatException($"The certificate {files} can't be used: {fault.Message} --certificate wants a PEM file with "
                + "the server's own certificate first, --certificateKey its key without a password, and the server's user must be "
                + "allowed to read both.", fault);
        }
    }
}
