namespace Gloamfield.Server.Info;

/// <summary>Tells the time, and from which version on a client may play.</summary>
[Call(CallNames.rpc_server_info, Reads = true)]
public sealed class ReadServerInfo : ICall<string, ServerInfo>
{
    public ServerInfo Handle(Player player, string store) => new()
    {
        ServerTime = player.Now,
        Version = player.Tables.Constant(store switch
        {
            "google" => consts.ClientMinVersion,
            "apple" => consts.IosclientMinVersion,
            _ => throw new CallRefused(err.BadInput),
        }),
    };
}
