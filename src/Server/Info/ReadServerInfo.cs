namespace Gloamfield.Server.Info;

/// <summary>Tells the time, and from which version on a client may play.</summary>
public sealed class ReadServerInfo() : Handler<string, ServerInfo>(CallNames.rpc_server_info)
{
    public override ServerInfo Handle(Player player, string store) => new()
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
