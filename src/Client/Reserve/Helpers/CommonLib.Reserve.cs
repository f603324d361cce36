/*
 * Small helpers without state of their own: the opposite of the validity test, numbers as
 * big-endian bytes, a capital first letter, and the machine's clock, whose milliseconds are worked
 * out from its seconds.
 */
using System.Buffers.Binary;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Framework;

public static partial class CommonLib
{
    public static bool ObjectIsDestory(object? obj) => !ObjectIsValid(obj);

    /// <summary>Numbers as bytes, the highest first.</summary>
    public static class Converter
    {
        /// <summary>
        /// The cast keeps the bits, so -2 gives FF FE.
        /// </summary>
        public static byte[] GetReverseBytes(short value) => GetReverseBytes((ushort)value);

        public static byte[] GetReverseBytes(ushort value) => [(byte)(value >> 8), (byte)value];

        public static byte[] GetReverseBytes(int value)
        {
            var bytes = new byte[sizeof(int)];
            BinaryPrimitives.WriteInt32BigEndian(bytes, value);
            return bytes;
        }
    }

    public static class String
    {
        /// <summary>
        /// An empty name does not match the pattern and comes back as it is.
        /// </summary>
        public static string ToUpperStarting(string name) => name is [var first, .. var rest] ? char.ToUpperInvariant(first) + rest : name;
    }

    /// <summary>This machine's clock, counted from 1970 in UTC. The game's rules go by the server's.</summary>
    public static class Time
    {
        public static double GetLocalTimeStampSecond() => (Utils.TimeHelp.MachineNow - DateTimeOffset.UnixEpoch).TotalSeconds;

        /// <summary>
        /// Rounded to the nearest, so 1.2346 seconds give 1235.
        /// </summary>
        public static long GetLocalTimeStampMillisecond() => (long)Math.Round(GetLocalTimeStampSecond() * 1000);
    }
}
