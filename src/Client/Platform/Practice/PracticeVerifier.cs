using System.Security.Cryptography;
using System.Text;
using Gloamfield.Server.Accounts;

namespace Gloamfield.Client.Platform;

/// <summary>
/// Vouches for practice accounts before the server inside the game; no other server has it. The proof is a secret that the bridge
/// made on this machine, so whoever shows it is its owner. The server keeps only its hash.
/// </summary>
public sealed class PracticeVerifier : IIdentityVerifier
{
    public const int SecretLength = 32;

    public Task<string?> VerifyAsync(string proof, CancellationToken cancellation) => Task.FromResult(
        proof.Length == SecretLength ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(proof))) : null);
}
