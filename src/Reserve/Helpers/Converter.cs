/*
 * Splits integers into big-endian bytes whatever the machine's own order: the ushort 0x1234 gives
 * 0x12, 0x34. A short goes through the ushort overload.
 */
using System.Buffers.Binary;

namespace Gloamfield.Reserve.Helpers;

/// <summary>Numbers as bytes, the highest first.</summary>
public static class Converter
{
    public static byte[] GetReverseBytes(short value) => GetReverseBytes((ushort)value);

    public static byte[] GetReverseBytes(ushort value) => [(byte)(value >> 8), (byte)value];

    public static byte[] GetReverseBytes(int value)
    {
        var bytes = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        return bytes;
    }
}
