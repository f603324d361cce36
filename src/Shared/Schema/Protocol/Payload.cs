using System.Collections;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Google.Protobuf;

namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>Turns what a <see cref="Call{TRequest,TReply}"/> takes and gives into the texts that travel, and back.</summary>
public static class Payload
{
    private static readonly JsonSerializerOptions RecordForm = new(JsonSerializerDefaults.Web)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // it travels in JSON, never in a page
        // What WireJson lists is ready; the first of any other type costs the player some 20 ms.
        TypeInfoResolver = JsonTypeInfoResolver.Combine(WireJson.Default, new DefaultJsonTypeInfoResolver()),
    };

    /// <exception cref="FormatException">The text is no whole value of the type.</exception>
    public static T Read<T>(string text)
    {
        try
        {
            return (T)Parse(typeof(T), text);
        }
        catch (Exception e) when (e is OverflowException or JsonException or InvalidProtocolBufferException or InvalidJsonException)
        {
            throw new FormatException($"This is no {typeof(T).Name}: {text}", e);
        }
    }

    public static string Write<T>(T value) => value switch
    {
        Nothing => "",
        string text => text,
        IMessage message => message.ToString()!,
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => JsonSerializer.Serialize(value, RecordForm),
    };

    private static object Parse(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        if (type == typeof(int))
            return int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
        if (type == typeof(Nothing))
            return text.Length == 0 ? Nothing.Here : throw new FormatException($"Nothing was expected: {text}");
        if (type.IsAssignableTo(typeof(IMessage)))
            return ((IMessage)Activator.CreateInstance(type)!).Descriptor.Parser.ParseJson(text);

        var value = JsonSerializer.Deserialize(text, type, RecordForm);
        return value is null || value is IEnumerable list && list.Cast<object?>().Contains(null)
            ? throw new FormatException($"This is no {type.Name}: {text}")
            : value;
    }
}
