using System.Numerics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Skeletons;

/// <summary>
/// A puppet as its author writes it: the parts it is drawn from, and the clips that move them. All places are pixels of the drawing
/// that it was cut from, counted from the upper left corner, and angles are degrees clockwise, as drawing programs show them.
/// <code><![CDATA[
/// <SkeletonData pictures="heroes/pip" ink="heroes/pip/ink" unit="457" ground="262,492">
///
///   Parts come from the back to the front. Each has its picture's upper left corner (at), its joint within the picture
///   (pivot) and the part that carries it (on); without one it stands on the ground, at "root". The picture is called like the
///   part unless given; "none" is an empty place, such as a hand waits for a weapon.
///   <Part name="leg-far" picture="leg" on="torso" at="268,351" pivot="30,20" tint="#ebdef7" />
///   <Part name="torso" at="182,254" pivot="80,138" />
///   <Part name="weapon" picture="none" on="hand-far" at="330,390" />
///
///   What can be put in such a place, by name; grip is the point held, as a share of the picture from its upper left corner.
///   <Attachment name="bat" picture="weapons/bat" grip="0.2,0.8" turn="30" />
///
///   Other clothes: a folder with pictures of the same names. What it lacks stays as it was.
///   <Skin name="large" pictures="heroes/pip/large" ink="heroes/pip/large/ink" />
///
///   A clip has a row for each part that it moves, "root" being the whole puppet: turn (degrees), move (pixels), scale
///   (factors) and show (the picture or attachment). Each is a list of keys, "value@time:ease". Keys without a time are spread
///   evenly; in a looping clip the last one leads back to the first. Without an ease the way through the keys is smooth.
///   <Clip name="run" seconds="0.5" loops="true">
///     <Row part="leg" turn="38 -6 -34 10" />
///     <Row part="torso" turn="8" move="0,0 0,-12 0,0 0,-12" />
///     <Row part="eyes" show="eyes eyes-closed@0.4 eyes@0.5" />
///     <Event name="step" at="0.1" />
///   </Clip>
///
///   Clips can build on others: like takes over all rows that are not given anew; over goes on with another clip below, at its
///   own pace, so that a hero runs while he strikes.
///   <Clip name="run-strike" like="strike" over="run" />
/// </SkeletonData>
/// ]]></code>
/// A skeleton that is <see cref="Like"/> another has its parts, clips, skins and attachments, unless it brings its own.
/// </summary>
public sealed class SkeletonData : DataAsset
{
    public SkeletonData? Like { get; set; }

    /// <summary>The folder of the parts' pictures.</summary>
    public string Pictures { get; set; } = "";

    /// <summary>The folder of their shapes in ink. They lie behind all parts, so that one contour runs around the whole puppet.</summary>
    public string Ink { get; set; } = "";

    /// <summary>Pixels of the drawing in one unit of the world.</summary>
    public float Unit { get; set; } = 1;

    /// <summary>The point of the drawing that stands where the object stands.</summary>
    public Vector2 Ground { get; set; }

    public List<Part> Parts { get; set; } = [];

    public List<Attachment> Attachments { get; set; } = [];

    public List<Skin> Skins { get; set; } = [];

    public List<Clip> Clips { get; set; } = [];

    /// <summary>The same, ready to be played.</summary>
    internal Rig Rig { get; private set; } = null!;

    protected internal override void OnLoaded() => Rig = new Rig(this);
}

public sealed class Part
{
    public string Name { get; set; } = "";
    public string? Picture { get; set; }
    public string On { get; set; } = Rig.Root;
    public Vector2 At { get; set; }
    public Vector2 Pivot { get; set; }
    public Color Tint { get; set; } = Color.White;
}

public sealed class Attachment
{
    public string Name { get; set; } = "";
    public string Picture { get; set; } = "";
    public Vector2 Grip { get; set; } = new(0.5f);
    public float Turn { get; set; }
    public float Scale { get; set; } = 1;
}

public sealed class Skin
{
    public string Name { get; set; } = "";
    public string Pictures { get; set; } = "";
    public string Ink { get; set; } = "";
}

public sealed class Clip
{
    public string Name { get; set; } = "";
    public float Seconds { get; set; }
    public bool? Loops { get; set; }
    public string? Like { get; set; }
    public string? Over { get; set; }
    public List<Row> Rows { get; set; } = [];
    public List<Event> Events { get; set; } = [];
}

public sealed class Row
{
    public string Part { get; set; } = "";
    public List<PoseKey> Turn { get; set; } = [];
    public List<PoseKey> Move { get; set; } = [];
    public List<PoseKey> Scale { get; set; } = [];
    public List<ShowKey> Show { get; set; } = [];
}

public sealed class Event
{
    public string Name { get; set; } = "";
    public float At { get; set; }
}
