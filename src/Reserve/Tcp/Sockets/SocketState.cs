/*
 * Names the states NetSocket passes through and the losses it reports.
 */
namespace Gloamfield.Reserve.Tcp;

public enum eSocketState { Init, Connecting, Success, Disconnect, Destory }

public enum eSocketErrorTypes { NetworkError, CustomError, ParseIpError, HeartBeatMissError, Close }
