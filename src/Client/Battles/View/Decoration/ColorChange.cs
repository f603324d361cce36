using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Tints chosen parts of a place for the time of day. Each list is the children of the object of its name.</summary>
public sealed class ColorChange : ComponentBase
{
    public Color DayColor = Color.White;
    public Color NightColor = new(128, 128, 128);

    public List<Ground>? maps;
    public List<Sprite>? sprites;
    public List<Skeleton>? skeletons;
    public List<Skeleton>? animatorSkeletons;

    public Color GetColor(TableDefine.TimeType time) => time switch
    {
        TableDefine.TimeType.Day => DayColor,
        TableDefine.TimeType.Night => NightColor,
        _ => Color.White,
    };

    public void Change(TableDefine.TimeType time)
    {
        ITinted[] all = [.. maps ?? [], .. sprites ?? [], .. skeletons ?? [], .. animatorSkeletons ?? []];
        foreach (var thing in all)
            thing.Tint = GetColor(time);
    }
}
