/*
 * Leaves films and events unanswered, for tests of how the client copes with a silent platform.
 */
namespace Gloamfield.Client.Tests.Platform;

/// <summary>A machine that never answers.</summary>
internal sealed class SilentBridge : ISDK
{
    public override void PlayVideo(string type) { }

    public override void Event(string eventID, string json) { }

    public override void GoogleEvent(string eventID, string json) { }
}
