/*
 * Two sets of names, for a socket's states and its errors, numbered from 0 as listed.
 */
namespace Gloamfield.Client.Framework;

public static partial class Definition
{
    public static class Socket
    {
        public enum eSocketState { Init, Connecting, Success, Disconnect, Destory }

        public enum eSocketErrorTypes { NetworkError, CustomError, ParseIpError, HeartBeatMissError, Close }
    }
}
