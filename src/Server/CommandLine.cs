using System.Globalization;
using System.Security.Cryptography.X509Certificates;
using Microsoft.Extensions.Configuration;

namespace Gloamfield.Server;

/// <summary>Sets up a server for many from its arguments and environment.</summary>
public static class CommandLine
{
    private static readonly string[] Known =
        ["url", "certificate", "certificateKey", "database", "documents", "clientKey", "testers", "practiceStore", "daysAhead", "seed"];

    /// <summary>Fails with a <see cref="FormatException"/> that says what is wrong.</summary>
    public static ServerOptions Read(string[] args)
    {
        var given = new ConfigurationBuilder()
            .AddCommandLine([.. args.Select(arg => arg == "--practice-store" ? "--practiceStore=true" : arg)],
                new Dictionary<string, string> { ["--days-ahead"] = "daysAhead" })
            .Build();
        if (given.GetChildren().FirstOrDefault(setting => !Known.Contains(setting.Key, StringComparer.OrdinalIgnoreCase)) is { } unknown)
            throw new FormatException($"There is no setting --{unknown.Key}. --help lists them.");

        var settings = new ConfigurationBuilder().AddEnvironmentVariables("GLOAMFIELD_").AddConfiguration(given).Build();
        return new ServerOptions
        {
            Url = settings["url"] ?? "http://127.0.0.1:57350;http://127.0.0.1:59090",
            Certificate = settings["certificate"] is { } file ? X509Certificate2.CreateFromPemFile(file, settings["certificateKey"]) : null,
            Database = settings["database"] ?? "gloamfield.db",
            Documents = settings["documents"],
            ClientKey = settings["clientKey"] ?? "",
            Testers = Value<bool>("testers") ?? false,
            PracticeStore = Value<bool>("practiceStore") ?? false,
            Ahead = TimeSpan.FromDays(Value<double>("daysAhead") ?? 0),
            Seed = Value<int>("seed"),
        };

        T? Value<T>(string name)
            where T : struct, IParsable<T> => settings[name] switch
            {
                null => null,
                var text when T.TryParse(text, CultureInfo.InvariantCulture, out var value) => value,
                var text => throw new FormatException($"\"{text}\" is no value for --{name}. --help shows some."),
            };
    }
}
