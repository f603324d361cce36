namespace Gloamfield.Reserve.Web;

/// <summary>What has been checked of all that must be before the game is entered.</summary>
public sealed class LoginCheckData : IGlobalData
{
    private readonly HashSet<LoginCheck> _passed = [];

    public enum LoginCheck { UserDefault }

    public void SetCheckFlag(LoginCheck check) => _passed.Add(check);

    public void ClearCheck() => _passed.Clear();

    public bool IsItemChecked(LoginCheck check) => _passed.Contains(check);

    public bool IsAllChecked() => IsItemChecked(LoginCheck.UserDefault);
}
