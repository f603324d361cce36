namespace Gloamfield.Server.Info;

/// <summary>Which game functions open otherwise than their table says. None do.</summary>
[Call(CallNames.RpcGetFunctionList, Reads = true)]
public sealed class ReadFunctions : ICall<Nothing, FunctionList>
{
    public FunctionList Handle(Player player, Nothing request) => new();
}
