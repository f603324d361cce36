/*
 * Turns a skeleton's data, with all that it takes from the line of its relatives, into tables that
 * can be played without further checks of names. The constructor does the work in a fixed order:
 * bones first, then their carriers and the order by depth, then attachments and skins, and clips
 * last, as their rows are tied to bones by index. Whatever doesn't fit together ends in a
 * FormatException there, while the Find methods answer an unknown name with null or -1.
 */
using System.Numerics;

namespace Gloamfield.Engine.Skeletons;

/// <summary>A part in its place, in units of the world and y up.</summary>
internal sealed record Bone(string Name, int Parent, Vector2 Joint, Vector2 PictureCorner, string Picture, Color Tint);

/// <summary>How a clip moves one bone.</summary>
internal sealed record BoneMotion(int Bone, Curve? Turn, Curve? Move, Curve? Scale, List<ShowKey> Show)
{
    /// <summary>The last thing to be shown by then, if the clip has a say in it.</summary>
    public string? ShownAt(float time)
    {
        string? shown = null;
        foreach (var key in Show)
        {
            if (key.Time <= time)
                shown = key.Name;
        }

        return shown;
    }
}

/// <summary>A clip with everything found that it names.</summary>
internal sealed class ClipPlan(string name, float seconds, bool loops, List<BoneMotion> motions, List<Event> events)
{
    public string Name { get; } = name;
    public float Seconds { get; } = seconds;
    public bool Loops { get; } = loops;
    public List<BoneMotion> Motions { get; } = motions;
    public List<Event> Events { get; } = events;

    /// <summary>The clip that goes on below this one.</summary>
    public ClipPlan? Over { get; set; }
}

/// <summary>A skeleton's data made ready to be played.</summary>
internal sealed class Rig
{
    public const string Root = "root";
    /// <summary>
    /// Also what an emptied part is given, so that it differs from null, which means that nothing
    /// was put there.
    /// </summary>
    public const string Nothing = "none";

    private readonly SkeletonData _data;
    private readonly Dictionary<string, int> _bones = [];
    private readonly Dictionary<string, ClipPlan> _clips = [];
    private readonly Dictionary<string, Attachment> _attachments = [];
    private readonly Dictionary<string, Skin> _skins = [];

    public Rig(SkeletonData data)
    {
        _data = data;
        var line = new List<SkeletonData>(); // from the oldest to this one
        for (var here = data; here != null; here = here.Like)
            line.Insert(0, here);

        Outfit = new Skin { Pictures = data.Pictures, Ink = data.Ink };
        // Parts are not mixed: the nearest relative that has some gives them all, together with
        // the ground and unit that they were measured by.
        var body = line.FindLast(one => one.Parts.Count > 0) ?? throw Wrong("has no parts");
        // The root takes index 0, so part i of the body becomes bone i + 1. Parents are only
        // filled in below.
        Bones = [new Bone(Root, -1, Vector2.Zero, Vector2.Zero, Nothing, Color.White), .. body.Parts.Select(part => Place(part, body))];
        for (var i = 0; i < Bones.Length; i++)
        {
            if (!_bones.TryAdd(Bones[i].Name, i))
                throw Wrong($"has two parts called \"{Bones[i].Name}\"");
        }

        // Needs all names in the table, since a part may be listed before the one that carries it.
        for (var i = 1; i < Bones.Length; i++)
            Bones[i] = Bones[i] with { Parent = BoneOf(body.Parts[i - 1].On) };
        // Parts of equal depth keep their order from back to front, as the sort is stable.
        ParentsFirst = [.. Enumerable.Range(0, Bones.Length).OrderBy(DepthOf)];

        // Later ones overwrite, so the nearest relative wins.
        foreach (var one in line)
        {
            foreach (var attachment in one.Attachments)
                _attachments[attachment.Name] = attachment;
            foreach (var skin in one.Skins)
                _skins[skin.Name] = skin;
        }

        // Merged before any is planned, so an inherited clip that builds on "run" gets this
        // skeleton's own "run" if there is one.
        var clips = new Dictionary<string, Clip>();
        foreach (var clip in line.SelectMany(one => one.Clips))
            clips[clip.Name] = clip;
        foreach (var clip in clips.Values)
            PlanClip(clip, clips, []);
    }

    /// <summary>The root and all parts, from the back to the front.</summary>
    public Bone[] Bones { get; }

    /// <summary>The same by their places, each after the one that carries it.</summary>
    public int[] ParentsFirst { get; }

    public float Unit => _data.Unit;

    /// <summary>What it wears unless told otherwise.</summary>
    public Skin Outfit { get; }

    public ClipPlan? FindClip(string name) => _clips.GetValueOrDefault(name);

    /// <summary>
    /// Not 0 for an unknown name, as that is the root.
    /// </summary>
    public int FindBone(string name) => _bones.GetValueOrDefault(name, -1);

    public Attachment? FindAttachment(string name) => _attachments.GetValueOrDefault(name);

    public Skin? FindSkin(string name) => _skins.GetValueOrDefault(name);

    private static Bone Place(Part part, SkeletonData body)
    {
        // For at 182,254, pivot 80,138 and ground 262,492 this is 0,-100; with 457 pixels a unit,
        // the joint stands about 0.22 above the ground.
        var joint = part.At + part.Pivot - body.Ground;
        return new Bone(part.Name, 0, ToWorld(joint, body), ToWorld(-part.Pivot, body), part.Picture ?? part.Name, part.Tint);
    }

    /// <summary>From the drawing's pixels, which go down, to units, which go up.</summary>
    private static Vector2 ToWorld(Vector2 pixels, SkeletonData body) => new Vector2(pixels.X, -pixels.Y) / body.Unit;

    private int DepthOf(int bone)
    {
        var depth = 0;
        for (; bone > 0; bone = Bones[bone].Parent)
        {
            // No honest chain has more steps than there are bones, so a longer one runs in a
            // circle.
            if (++depth > Bones.Length)
                throw Wrong($"has parts that carry each other, among them \"{Bones[bone].Name}\"");
        }

        return depth;
    }

    private ClipPlan PlanClip(Clip clip, Dictionary<string, Clip> all, List<Clip> asking)
    {
        // Another clip that builds on this one may have had it planned already.
        if (_clips.TryGetValue(clip.Name, out var known))
            return known;
        if (asking.Contains(clip))
            throw Wrong($"has clips that build on each other, among them \"{clip.Name}\"");

        // Holds the clips still being planned; meeting one again means a circle, through like or
        // over.
        asking.Add(clip);
        var model = clip.Like is { } like ? Other(like) : null;
        var seconds = clip.Seconds > 0 ? clip.Seconds : model?.Seconds ?? throw Wrong($"has a clip \"{clip.Name}\" without seconds");
        var loops = clip.Loops ?? model?.Loops ?? false;
        // In a clip of its own, a row for an unknown part is an error; in an inherited one it is
        // dropped.
        var isOwn = _data.Clips.Contains(clip);
        var motions = clip.Rows.Where(row => isOwn || _bones.ContainsKey(row.Part)) // a relative may lack a hat
            .Select(row => PlanRow(row, clip, seconds, loops)).ToList();
        var events = clip.Events.Count > 0 ? clip.Events : model?.Events ?? [];
        // Rows are taken over whole: an own row with only a turn also hides the model's move for
        // that bone.
        if (model != null)
            motions.AddRange(model.Motions.Where(motion => !motions.Exists(own => own.Bone == motion.Bone)));
        // Entered only once its Over is found, so no half-made plan can be looked up. Sorted
        // events let a search by name find the earliest.
        var plan = _clips[clip.Name] = new ClipPlan(clip.Name, seconds, loops, motions, [.. events.OrderBy(happening => happening.At)])
        {
            Over = clip.Over is { } over ? Other(over) : model?.Over,
        };
        asking.Remove(clip);
        return plan;

        ClipPlan Other(string name) =>
            PlanClip(all.GetValueOrDefault(name) ?? throw Wrong($"has no clip \"{name}\", on which \"{clip.Name}\" builds"), all, asking);
    }

    private BoneMotion PlanRow(Row row, Clip clip, float seconds, bool loops)
    {
        return new BoneMotion(BoneOf(row.Part), Curve(row.Turn), Curve(row.Move), Curve(row.Scale), row.Show);

        Curve? Curve(List<PoseKey> keys)
        {
            try
            {
                // Null for no keys: the row has no say in this.
                return keys.Count == 0 ? null : new Curve(keys, seconds, loops);
            }
            catch (FormatException fault)
            {
                throw Wrong($"has a clip \"{clip.Name}\" with a row for \"{row.Part}\" where {fault.Message}");
            }
        }
    }

    private int BoneOf(string name) => FindBone(name) is >= 0 and var bone ? bone : throw Wrong($"has no part \"{name}\"");

    private static FormatException Wrong(string what) => new("the skeleton " + what);
}
