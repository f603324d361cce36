using Gloamfield.Client.Battles;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>What a challenge asks for. The player can push it aside.</summary>
public sealed class UIBattlePass : Component
{
    public UiRect root = null!;
    public Label progress = null!;
    public UILogicButton ArrowBtn = null!;

    private bool _isshow = true;

    /// <summary>How far it goes when it is pushed aside.</summary>
    public float Aside { get; set; }

    protected override void OnStarted()
    {
        root.Object.Active = Battle.IsValid() && Battle.Instance.levelType == LevelType.Challenge;
        if (!root.Object.Active)
            return;
        progress.Text = Utils.Game.GetLevelPassType(Battle.Instance.passType, Battle.Instance.PassTypeParam);
        ArrowBtn.Clicked += OnClickArrowBtn;
    }

    private void OnClickArrowBtn()
    {
        _isshow = !_isshow;
        root.LocalPosition += new System.Numerics.Vector2(_isshow ? -Aside : Aside, 0);
    }
}
