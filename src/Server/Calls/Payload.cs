/*
 * Converts between a call's text and its typed request or reply. Parse picks the form by the
 * requested type and Write by the reply's own: plain text, number, empty text, protobuf JSON or
 * strict record JSON. Read turns the parsing errors it lists into a BadInput refusal, while other
 * exceptions pass through.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Google.Protobuf;

namespace Gloamfield.Server.Calls;

/// <summary>Turns the texts of a call into what its class works with, and back.</summary>
public static class Payload
{
    /// <summary>
    /// With these settings an unknown member, a missing constructor parameter or a null where the
    /// type allows none throws JsonException, which Read refuses.
    /// </summary>
    private static readonly JsonSerializerOptions RecordForm = new(JsonSerializerDefaults.Web)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>Reads a request; refuses what is none.</summary>
    public static T Read<T>(string text)
    {
        try
        {
            return (T)Parse(typeof(T), text);
        }
        catch (Exception e) when (e is FormatException or OverflowException or JsonException or InvalidProtocolBufferException
            or InvalidJsonException)
        {
            throw new CallRefused(err.BadInput);
        }
    }

    /// <summary>
    /// A null reply matches none of the typed arms and is written as the JSON text null.
    /// </summary>
    public static string Write<T>(T reply) => reply switch
    {
        Nothing => "",
        string text => text,
        IMessage message => message.ToString()!,
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => JsonSerializer.Serialize(reply, RecordForm),
    };

    private static object Parse(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        // Takes "-5" but neither " 5" nor "1,000"; 3000000000 overflows, which Read refuses too.
        if (type == typeof(int))
            return int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
        if (type == typeof(Nothing))
            return text.Length == 0 ? Nothing.Here : throw new FormatException();
        // The type is known only at run time, so an empty instance is made just to reach its
        // parser.
        if (type.IsAssignableTo(typeof(IMessage)))
            return ((IMessage)Activator.CreateInstance(type)!).Descriptor.Parser.ParseJson(text);

        var value = JsonSerializer.Deserialize(text, type, RecordForm);
        // The nullable setting does not look at the elements of a collection, so [1,null] has to
        // be caught here. Only the outermost list is checked.
        return value is null || value is IEnumerable list && list.Cast<object?>().Contains(null) ? throw new FormatException() : value;
    }
}
