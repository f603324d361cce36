namespace Gloamfield.Server.Calls;

/// <summary>
/// Answers one call, and holds only its rule. Session, input, repeated sending, saving and pushes are taken care of around it.
/// </summary>
public abstract class Handler<TRequest, TReply>(Call<TRequest, TReply> call) : IHandler<TRequest, TReply>
    where TReply : class
{
    public Call<TRequest, TReply> Call => call;

    public abstract TReply Handle(Player player, TRequest request);
}

/// <summary>For a class that answers a call beside something else, such as a <see cref="State{T}"/>.</summary>
public interface IHandler<TRequest, TReply>
    where TReply : class
{
    Call<TRequest, TReply> Call { get; }

    /// <summary>Does it, or throws <see cref="CallRefused"/>.</summary>
    TReply Handle(Player player, TRequest request);
}
