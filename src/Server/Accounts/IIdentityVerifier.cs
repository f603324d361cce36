namespace Gloamfield.Server.Accounts;

/// <summary>Asks the maker of an identity whether a player's proof is true.</summary>
public interface IIdentityVerifier
{
    /// <summary>The player's lasting id with that maker, or null when the proof does not hold.</summary>
    Task<string?> VerifyAsync(string proof, CancellationToken cancellation);
}
