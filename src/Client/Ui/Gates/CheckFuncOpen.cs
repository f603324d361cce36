namespace Gloamfield.Client.Ui;

/// <summary>Ties a button to a function of the game. While that is closed the button is hidden or grey, as its row says.</summary>
public sealed class CheckFuncOpen : GameComponent
{
    // Turn grey

    public Image? image;
    public Image? imageBack;

    public UILogicButton? button;

    /// <summary>Such as a padlock.</summary>
    public SceneObject? whileLocked;

    /// <summary>Such as a red dot.</summary>
    public SceneObject? whileOpen;

    private GlobalComponent? _joined;
    private bool _isLocked;

    /// <summary>None is always open.</summary>
    public Function funtion { get; set; }

    /// <summary>For the rule that closes the function while its event does not run.</summary>
    public int SpecialPara { get; set; }

    /// <summary>The function was open at the last look.</summary>
    public bool CanClick { get; private set; }

    private DRFunctionCfg? funcfg => Utils.Table.Load<DRFunctionCfg>((int)funtion);

    /// <summary>Guards another function from now on.</summary>
    public void SetFunction(Function function, int specialPara = 0)
    {
        Leave();
        (funtion, SpecialPara) = (function, specialPara);
        Join();
    }

    public void FuncUpdate()
    {
        CanClick = funtion == Function.None || ClientEntry.Global.FuncUnLock(funtion, true, SpecialPara);
        var closedAs = CanClick ? OpenFuncType.Normal : (OpenFuncType?)funcfg?.OpenType;
        _isLocked = closedAs == OpenFuncType.Enable;
        UpdateBtnStyle(!_isLocked);
        if (funcfg?.OpenType == (int)OpenFuncType.Show)
            Object.Active = closedAs != OpenFuncType.Show;
    }

    /// <summary>Whether the player may pass; if not, he is told what opens the way.</summary>
    public bool LetsPass()
    {
        if (_isLocked)
            Utils.UI.OpenUITips(HowToOpen(funcfg!), language: false);
        return !_isLocked;
    }

    protected override void OnWoken()
    {
        button?.Guard = LetsPass;
        SetFunction(funtion, SpecialPara); // again, if somebody has done so before it woke
    }

    private static string HowToOpen(DRFunctionCfg row)
    {
        var key = ClientEntry.Global.GetFunctionCondition(row) switch
        {
            _ when ClientEntry.Global.OpenFuncList.Contains((Function)row.Id) => "Gate_Over",
            OpenFuncCondition.PassLevel => Utils.StringKey.ChapterSelect_LockSkill,
            OpenFuncCondition.Level => "Gate_PlayerLevel",
            OpenFuncCondition.GetEquipment => "Gate_Equipment",
            OpenFuncCondition.GetAccessory => "Gate_Accessory",
            _ => "Gate_MoreLevels",
        };
        return Utils.Text.GetLanguageText(key, ClientEntry.Global.GetFunctionConditionsValue(row));
    }

    private void UpdateBtnStyle(bool show)
    {
        image?.Grey = show ? 0 : 1;
        imageBack?.Grey = show ? 0 : 1;
        Utils.SetObjActive(whileLocked, !show);
        Utils.SetObjActive(whileOpen, show);
    }

    private void Join()
    {
        _joined = ClientEntry.Global;
        _joined.FuncObj.TryAdd(funtion, []);
        _joined.FuncObj[funtion].Add(this);
        _joined.OnFuncUnLockEvent += FuncUpdate;
        Object.Destroyed += Leave; // not OnDestroyed: in a window that nobody opens it never wakes
        FuncUpdate();
    }

    private void Leave()
    {
        if (_joined == null)
            return;
        _joined.FuncObj[funtion].Remove(this);
        _joined.OnFuncUnLockEvent -= FuncUpdate;
        Object.Destroyed -= Leave;
        _joined = null;
    }
}
