namespace Gloamfield.Reserve.Services;

/// <summary>An entity that stands in a scene from the start: nobody shows it, so it begins by itself.</summary>
public class NodeEntity : EntityBase
{
    protected override void OnWoken() => OnInit(null);
}
