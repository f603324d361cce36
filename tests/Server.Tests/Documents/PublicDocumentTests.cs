/*
 * Checks that PublicDocuments sends a file from the given folder when there is one, and otherwise
 * makes up its own answer.
 */
using Gloamfield.Server.Documents;
using Microsoft.AspNetCore.Http;

namespace Gloamfield.Server.Tests.Documents;

public sealed class PublicDocumentTests : IDisposable
{
    /// <summary>
    /// xUnit builds and disposes an instance for each case, so each has a folder of its own.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("gloamfield-test-").FullName;

    [Theory]
    [InlineData("serverState.json", "mine")]
    [InlineData("serverStateIos.json", """{"Here":{"Ip":"play.example","Port":7350,"Version":[0,2147483647],"MaintainEndTime":0}}""")]
    [InlineData("announcement.json", "mine, too")]
    public async Task Whoever_runs_the_server_can_write_their_own(string name, string text)
    {
        File.WriteAllText(Path.Combine(_folder, "serverState.json"), "mine");
        File.WriteAllText(Path.Combine(_folder, "announcement.json"), "mine, too");
        // There is no serverStateIos.json in the folder, so that answer is built from this host:
        // its name becomes Ip and its port Port.
        var context = new DefaultHttpContext { Request = { Host = new HostString("play.example:7350") } };
        var body = new MemoryStream();
        // The default body of such a context throws away what is written, so a stream that can be
        // read back takes its place.
        context.Response.Body = body;

        await new PublicDocuments(_folder).SendAsync(name, context);

        Assert.Equal(text, System.Text.Encoding.UTF8.GetString(body.ToArray()));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
