namespace Gloamfield.Shared.Tables;

/// <summary>One step of the tutorial.</summary>
public sealed class DRGuide : GameDataRowBase
{
    /// <summary>What the guide says.</summary>
    public string Desc { get; private set; } = "";

    /// <summary>Template of the step.</summary>
    public string GuidePrefab { get; private set; } = "";

    /// <summary>Function whose announcement the step waits for; 0 for none.</summary>
    public int TriggerFunc { get; private set; }

    /// <summary>Player level needed; 0 asks for none.</summary>
    public int OpenRank { get; private set; }

    /// <summary>Step that must be done before; 0 for none.</summary>
    public int Prev { get; private set; }

    public int Next { get; private set; }

    /// <summary>0 everywhere, 1 and 2 only in one of the two stores.</summary>
    public int RegionHandle { get; private set; }

    public bool ShowRole { get; private set; }
    public float RolePosX { get; private set; }
    public float RolePosY { get; private set; }

    /// <summary>The click goes to the part of the control that it lands on, and not to the control itself.</summary>
    public bool RayAll { get; private set; }

    /// <summary>Seconds the spotlight takes to reach its target.</summary>
    public float AnimationTime { get; private set; }

    /// <summary>Needs nothing to point at.</summary>
    public bool NoTarget { get; private set; }

    /// <summary>Starts by itself as soon as it may.</summary>
    public bool AutoPlay { get; private set; }

    /// <summary>Seconds before it does.</summary>
    public float Delay { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public string OpenUI { get; private set; } = "";

    /// <summary>Nothing reads it.</summary>
    public List<int> UIParams { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public int UIParamsEX { get; private set; }

    /// <summary>Only the control or part of this name takes the click; empty allows any.</summary>
    public string UIObject { get; private set; } = "";

    /// <summary>Offers to skip the whole tutorial.</summary>
    public bool SkipAllBtn { get; private set; }

    /// <summary>Seconds before anything shows.</summary>
    public float FingerDelay { get; private set; }

    /// <summary>Counts as done the moment it shows.</summary>
    public bool AppearFinish { get; private set; }

    /// <summary>Seconds before the skip button shows.</summary>
    public float SkipBtnDelayTime { get; private set; }

    /// <summary>Among the steps of one control that has a GuidePriority.</summary>
    public int Priority { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Desc = cell.Text();
        GuidePrefab = cell.Text();
        TriggerFunc = cell.Int();
        OpenRank = cell.Int();
        Prev = cell.Int();
        Next = cell.Int();
        RegionHandle = cell.Int();
        ShowRole = cell.Bool();
        RolePosX = cell.Float();
        RolePosY = cell.Float();
        RayAll = cell.Bool();
        AnimationTime = cell.Float();
        NoTarget = cell.Bool();
        AutoPlay = cell.Bool();
        Delay = cell.Float();
        OpenUI = cell.Text();
        UIParams = cell.IntList();
        UIParamsEX = cell.Int();
        UIObject = cell.Text();
        SkipAllBtn = cell.Bool();
        FingerDelay = cell.Float();
        AppearFinish = cell.Bool();
        SkipBtnDelayTime = cell.Float();
        Priority = cell.Int();
    }
}
