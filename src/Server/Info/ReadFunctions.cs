namespace Gloamfield.Server.Info;

/// <summary>Which game functions open otherwise than their table says. None do.</summary>
public sealed class ReadFunctions() : Handler<Nothing, FunctionList>(CallNames.RpcGetFunctionList)
{
    public override FunctionList Handle(Player player, Nothing request) => new();
}
