using System.Net;

namespace Gloamfield.Server.Http;

/// <summary>Who counts as one where something is limited by address.</summary>
public static class Addresses
{
    private const int NetworkBytes = 8; // of the newer addresses: each household has a whole network of them

    public static IPAddress NetworkOf(IPAddress? address)
    {
        if (address is null)
            return IPAddress.None;
        if (address.IsIPv4MappedToIPv6)
            return address.MapToIPv4();
        if (address.GetAddressBytes() is not { Length: > NetworkBytes } bytes || IPAddress.IsLoopback(address))
            return address;

        bytes.AsSpan(NetworkBytes).Clear();
        return new IPAddress(bytes);
    }
}
