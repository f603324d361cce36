/*
 * Serialises an envelope and queues it as a web request, with a callback that writes the headers.
 * GenHeaders copies the operation and action out of the envelope, then lets NetHttpComponent add
 * the content type and token that both clients share. HMACSHA1Text stands apart from this path.
 */
using System.Security.Cryptography;
using System.Text;
using Envelopes.Game.Envelope;
using Google.Protobuf;

namespace Gloamfield.Reserve.Web;

/// <summary>Posts an envelope with the headers by which a gateway routes it unopened.</summary>
public static class GameHttpRequestUtils
{
    public const string HEADER_X_DATE = "X-Date";
    /// <summary>
    /// The RFC 1123 pattern, which has English names in any culture and ends in "GMT".
    /// </summary>
    public const string UTC_FORMAT_FLAG = "r";
    public const string HEADER_SOURCE = "Source";
    public const string HEADER_DATA_SOURCE = "desktop";
    public const string HEADER_CONTENT_TYPE = "Content-Type";
    public const string HEADER_DATA_CONTENT_TYPE = "application/x-protobuf";
    public const string HEADER_UUID = "Requestuuid";
    public const string HEADER_PROTO_OPCODE = "Proto-OpCode";
    public const string HEADER_PROTO_ACTION = "Proto-Action";
    public const string HEADER_AUTHORIZATION = "Authorization";

    /// <returns>The number of the web request.</returns>
    public static int Send(string path, PBRequest data, string uuid) =>
        ClientEntry.WebRequest.AddWebRequest(path, data.ToByteArray(), request => GenHeaders(request, uuid, data.CmdId, data.Action));

    /// <summary>
    /// Meant for one call on each request, whose content must already be set: these headers are
    /// added, not replaced, and a second Content-Type throws.
    /// </summary>
    public static void GenHeaders(HttpRequestMessage request, string uuid, uint opcode, uint action)
    {
        request.Headers.Add(HEADER_X_DATE, Utils.TimeHelp.MachineNow.ToString(UTC_FORMAT_FLAG));
        request.Headers.Add(HEADER_SOURCE, HEADER_DATA_SOURCE);
        request.Headers.Add(HEADER_UUID, uuid);
        request.Headers.Add(HEADER_PROTO_OPCODE, opcode.ToString());
        request.Headers.Add(HEADER_PROTO_ACTION, action.ToString());
        NetHttpComponent.GenHeaders(request);
    }

    /// <summary>
    /// Takes both strings as UTF-8 and returns the 20 raw bytes of the hash, so a caller that needs
    /// text must encode them.
    /// </summary>
    public static byte[] HMACSHA1Text(string text, string key) =>
        HMACSHA1.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(text));
}
