namespace Gloamfield.Client.Ui;

/// <summary>Shows a red dot while any of its kinds holds. It looks when it appears, and whenever one of them is updated.</summary>
public sealed class RedDotItem : Component
{
    public SceneObject reddotObj = null!;

    public List<RedDotType> curType { get; set; } = [];

    /// <summary>The tab, day or slot that it stands for.</summary>
    public int specialPara { get; set; } = RedDotBase.General;

    /// <summary>Whether the dot is on.</summary>
    public bool curStatue => reddotObj.Active;

    /// <summary>Stands for something else from now on, as in a row that is used again.</summary>
    public void SetKinds(IEnumerable<RedDotType> kinds, int para = RedDotBase.General)
    {
        (curType, specialPara) = ([.. kinds], para);
        RedDotManage.Instance.UnRegisterRedDot(this);
        if (IsWorking)
            OnEnabled();
    }

    public void RedUpdate() => SetData(RedDotManage.Instance.Check(curType, specialPara));

    public void SetData(bool isOn) => reddotObj.Active = isOn;

    protected override void OnEnabled()
    {
        RedDotManage.Instance.RegisterRedDot(curType, this);
        RedUpdate();
    }

    protected override void OnDisabled() => RedDotManage.Instance.UnRegisterRedDot(this);
}
