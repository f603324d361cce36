using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Battles.Actors;

public enum HeroAction { Idle, Move, Atk, Show, Dead, Resurrection, Victory, Charge }

/// <summary>
/// Moves the puppet beside it as a hero with a weapon in hand: each weapon has a way to be held and swung. Screens use it, too.
/// </summary>
public sealed class HeroAnimation : GameComponent
{
    private string _weaponAnim = "";
    private string _slot = "";
    private bool _lockAnim;
    private Action<string>? _done;
    private Action<string>? _struck;
    private Action<string>? _shown;

    // Worked out with the weapon: the fight asks for them all the time

    private string _idle = "";
    private string _move = "";
    private string _idleAttack = "";
    private string _moveAttack = "";
    private string _show = "";
    private string _dead = "";

    /// <summary>What he does now.</summary>
    public HeroAction Action { get; private set; }

    /// <summary>It walks: it strikes differently then.</summary>
    public bool isMove { get; private set; }

    private Skeleton Puppet => field ??= Get<Skeleton>()!;

    public void SetMoveState(bool isMoving) => isMove = isMoving;

    /// <summary>Takes a weapon in hand, in place of the last one.</summary>
    /// <param name="prefix">How it is held; empty for weapons that nobody holds, which leave the puppet as it stands.</param>
    /// <param name="slot">The hand.</param>
    /// <param name="skin">The weapon's picture.</param>
    public void InitAnimation(string prefix, string slot, string skin)
    {
        if (_slot != "")
            Puppet.Attach(_slot, null);
        _slot = slot;
        if (slot != "")
            Puppet.Attach(slot, skin == "" ? null : skin);
        _weaponAnim = prefix;
        _idle = prefix + "_daiji";
        _move = prefix + "_yidong";
        _idleAttack = prefix + "_daiji_gongji";
        _moveAttack = prefix + "_yidong_gongji";
        _show = prefix + "_zhanshi";
        _dead = prefix + "_siwang";
        _lockAnim = false;
        if (prefix != "" && Action != HeroAction.Dead)
            Stand(Action == HeroAction.Move ? HeroAction.Move : HeroAction.Idle);
    }

    /// <summary>A strike is played to its end, and so is getting up; the dead do nothing else.</summary>
    /// <param name="done">Called when a strike, a pose or the death has been played.</param>
    public void Play(HeroAction action, Action<string>? done = null)
    {
        if (_weaponAnim == "" || action == Action || (_lockAnim && action != HeroAction.Dead))
            return;
        if (Action == HeroAction.Dead && action != HeroAction.Resurrection)
            return;
        switch (action)
        {
            case HeroAction.Atk:
                _lockAnim = true;
                _done = done;
                Puppet.Play(isMove ? _moveAttack : _idleAttack, loops: false, _struck ??= EndStrike);
                break;
            case HeroAction.Show:
                Puppet.Play(_show, loops: false, done);
                break;
            case HeroAction.Dead:
                _lockAnim = false;
                Puppet.Play(_dead, loops: false, done);
                break;
            case HeroAction.Resurrection:
                _lockAnim = true;
                _done = done;
                Puppet.Play("revive", loops: false, _struck ??= EndStrike);
                Puppet.Queue(_idle);
                break;
            default:
                Stand(action);
                break;
        }

        Action = action;
    }

    /// <summary>Flinches, whatever else it does.</summary>
    public void Flinch()
    {
        if (Action != HeroAction.Dead)
            Puppet.PlayOver("hurt");
    }

    /// <summary>Plays something once and stands again, as figures on screens do.</summary>
    public void PlayUIOnce(HeroAction action, Action<string>? done = null)
    {
        _done = done;
        Puppet.Play(GetAnimationName(action), loops: false, _shown ??= EndShow);
    }

    public void PlayUILoop(HeroAction action) => Puppet.Play(GetAnimationName(action), loops: true);

    /// <summary>Plays something once and stays as it ends.</summary>
    public void PlayUIAndStay(HeroAction action) => Puppet.Play(GetAnimationName(action), loops: false);

    public string GetAnimationName(HeroAction action) => action switch
    {
        HeroAction.Move => _move,
        HeroAction.Atk => _idleAttack,
        HeroAction.Show => _show,
        HeroAction.Dead => _dead,
        HeroAction.Victory => "victory",
        HeroAction.Charge => "charge",
        _ => _idle,
    };

    private void Stand(HeroAction action)
    {
        Action = action;
        Puppet.Play(GetAnimationName(action), loops: true);
    }

    private void EndStrike(string clip)
    {
        _lockAnim = false;
        _done?.Invoke(clip);
    }

    private void EndShow(string clip)
    {
        Puppet.Play(_idle, loops: true);
        _done?.Invoke(clip);
    }
}
