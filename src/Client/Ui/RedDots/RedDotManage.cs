namespace Gloamfield.Client.Ui;

/// <summary>
/// Knows the rule and the dots of each kind. Nothing watches the player's state: whoever changes it calls <see cref="UpdateRedHot"/>.
/// </summary>
public sealed class RedDotManage : ISingleton<RedDotManage>
{
    private readonly Dictionary<RedDotType, RedDotBase> DictData = [];
    private readonly Dictionary<RedDotType, List<RedDotItem>> DictItem = [];

    /// <summary>The player's state is there: from now on the rules are asked.</summary>
    public void InitRedDotDict()
    {
        DictData.Clear();
        foreach (var rule in Features.All<RedDotBase>())
            DictData.Add(rule.Type, rule);
    }

    /// <summary>Something of this kind has changed: all dots that stand for it look again.</summary>
    public void UpdateRedHot(RedDotType type)
    {
        if (!DictItem.TryGetValue(type, out var items))
            return;
        for (var i = 0; i < items.Count; i++) // a dot that appears may wake others
            items[i].RedUpdate();
    }

    /// <summary>Anything may have changed.</summary>
    public void UpdateAll()
    {
        foreach (var type in Enum.GetValues<RedDotType>())
            UpdateRedHot(type);
    }

    public bool Check(RedDotType type, int para = RedDotBase.General) => DictData.TryGetValue(type, out var rule) && rule.ShowRedDot(para);

    /// <summary>Whether any of the kinds holds.</summary>
    public bool Check(List<RedDotType> typelist, int para)
    {
        foreach (var type in typelist)
        {
            if (Check(type, para))
                return true;
        }

        return false;
    }

    /// <summary>Whether time alone can change one of the kinds.</summary>
    public bool ComesByTheClock(List<RedDotType> typelist)
    {
        foreach (var type in typelist)
        {
            if (DictData.GetValueOrDefault(type)?.ComesByTheClock == true)
                return true;
        }

        return false;
    }

    public void RegisterRedDot(List<RedDotType> typelist, RedDotItem item) => typelist.ForEach(type => RegisterRedHot(type, item));

    public void RegisterRedHot(RedDotType type, RedDotItem item)
    {
        if (!DictItem.TryGetValue(type, out var items))
            DictItem[type] = items = [];
        items.Add(item);
    }

    public void UnRegisterRedDot(RedDotItem item)
    {
        foreach (var items in DictItem.Values)
            items.Remove(item);
    }
}
