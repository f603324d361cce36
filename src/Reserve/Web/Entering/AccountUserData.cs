/*
 * Keeps the three ids that HttpRequest reads when it picks a server or names the player, and
 * notifies on assignment.
 */
namespace Gloamfield.Reserve.Web;

/// <summary>Who the player is to a server that takes envelopes.</summary>
public sealed class AccountUserData : IGlobalData
{
    private uint _serverId;
    private uint _accountId;
    private uint _roleId;

    public uint ServerId { get => _serverId; set => Change(out _serverId, value); }

    public uint AccountId { get => _accountId; set => Change(out _accountId, value); }

    public uint RoleId { get => _roleId; set => Change(out _roleId, value); }

    /// <summary>Tells nobody.</summary>
    public void clear() => _serverId = _accountId = _roleId = 0;

    /// <summary>
    /// The field is written before the notice, so listeners read the new id; setting an equal value
    /// notifies too.
    /// </summary>
    private void Change(out uint id, uint value)
    {
        id = value;
        Notify<AccountUserData>(this);
    }
}
