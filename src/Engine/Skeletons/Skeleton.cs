using System.Numerics;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Skeletons;

/// <summary>
/// A puppet at its object's place, in the world or on a canvas. It plays one clip, and another over it for the parts that this
/// one moves. Clips run and call without a window as well.
/// </summary>
public sealed class Skeleton : Drawable, ITinted
{
    private const float FadeSeconds = 0.12f;
    private const float FlashSeconds = 0.08f;

    private readonly ClipRun _ground = new();
    private readonly ClipRun _over = new();
    private SkeletonData _data = null!;
    private Rig _rig = null!;
    private Wardrobe? _wardrobe;
    private string? _skin;

    // For each part
    private string?[] _attached = []; // what the game has put there; clips leave it alone
    private Look[] _looks = [];
    private Matrix3x2[] _places = [];
    private Pose _pose = null!;
    private Pose _before = null!; // how it stood when the clip changed

    private float _fade; // seconds left until nothing of that is seen
    private float _litFor; // seconds left of the light of a hit
    private bool _wasSeen;

    /// <summary>Called with the name of each event that a clip reaches.</summary>
    public event Action<string>? Happened;

    public SkeletonData Data
    {
        get => _data;
        set
        {
            _data = value;
            _rig = value.Rig;
            _places = new Matrix3x2[_rig.Bones.Length];
            (_pose, _before) = (new Pose(_rig), new Pose(_rig));
            _looks = new Look[_rig.Bones.Length];
            _attached = new string?[_rig.Bones.Length];
            _wasSeen = false;
            _ground.Stop();
            _over.Stop();
            if (_wardrobe != null)
                Begin();
        }
    }

    /// <summary>The clothes that it wears; its own ones where it has no such skin.</summary>
    public string? Skin
    {
        get => _skin;
        set
        {
            _skin = value;
            _wardrobe?.Wear(value);
        }
    }

    /// <summary>The clip that it plays from the start.</summary>
    public string? Clip { get; set; }

    /// <summary>The clip that is played, or was played last.</summary>
    public string? Playing => _ground.Clip?.Name;

    /// <summary>The clip has not come to its end.</summary>
    public bool IsPlaying => !_ground.IsDone;

    /// <summary>Seconds into the clip.</summary>
    public float Time
    {
        get => _ground.Time;
        set => _ground.Time = value;
    }

    /// <summary>How fast it moves; 0 freezes it.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game stands still, as screens do.</summary>
    public bool InRealTime { get; set; }

    public bool FlipX { get; set; }

    public Color Tint { get; set; } = Color.White;

    /// <summary>From 0 to 1: lit up in white.</summary>
    public float Flash { get; set; }

    /// <summary>How far a hit lights it up. Who is hit all the time would never be seen in its own colours at 1.</summary>
    public float HitFlash { get; set; } = 1;

    /// <summary>From 0 to 1: without colour.</summary>
    public float Grey { get; set; }

    public bool Has(string clip) => _rig.FindClip(clip) != null;

    /// <summary>The seconds that a clip lasts; 0 for one that it does not have.</summary>
    public float LengthOf(string clip) => _rig.FindClip(clip)?.Seconds ?? 0;

    public bool HasSkin(string skin) => _rig.FindSkin(skin) != null;

    /// <summary>When in a clip something happens, in seconds from its start; none if it doesn't.</summary>
    public float? TimeOf(string clip, string happening) => _rig.FindClip(clip)?.Events.Find(one => one.Name == happening)?.At;

    /// <summary>Plays a clip from its start, instead of the one that is played.</summary>
    /// <param name="loops">As the clip itself says unless given.</param>
    /// <param name="done">
    /// Called with the clip's name when it has ended, and at the end of each loop; not when another took its place.
    /// </param>
    /// <returns>Whether there is such a clip; if not, all goes on as it was.</returns>
    public bool Play(string clip, bool? loops = null, Action<string>? done = null)
    {
        if (_rig.FindClip(clip) is not { } plan)
            return false;
        FadeFromHere();
        _ground.Play(plan, loops ?? plan.Loops, done);
        return true;
    }

    /// <summary>Plays a clip when the current one has ended; a looping one ends with its loop.</summary>
    public bool Queue(string clip, bool? loops = null)
    {
        if (_rig.FindClip(clip) is not { } plan)
            return false;
        _ground.Queue(plan, loops ?? plan.Loops);
        return true;
    }

    /// <summary>
    /// Plays a clip over the other for the parts that it moves, as a hero strikes while he runs. It gives them back at its end.
    /// </summary>
    public bool PlayOver(string clip, bool? loops = null, Action<string>? done = null)
    {
        if (_rig.FindClip(clip) is not { } plan)
            return false;
        FadeFromHere();
        _over.Play(plan, loops ?? plan.Loops, done);
        return true;
    }

    /// <summary>Lights up white for a moment.</summary>
    public void Hit() => (Flash, _litFor) = (HitFlash, FlashSeconds);

    public void StopOver()
    {
        FadeFromHere();
        _over.Stop();
    }

    /// <summary>Stops all clips and stands as it was drawn.</summary>
    public void Reset()
    {
        _ground.Stop();
        _over.Stop();
        _fade = 0;
    }

    /// <summary>Puts an attachment or a picture in the place of a part, such as a weapon in a hand. None empties it.</summary>
    public void Attach(string part, string? name)
    {
        if (_rig.FindBone(part) is var bone && bone < 0)
            Stage.Log.Warning($"{this} has no part \"{part}\" to hold \"{name}\"");
        else
            _attached[bone] = name ?? Rig.Nothing;
    }

    /// <summary>Where the joint of a part is in the world, for what begins there: a shot, a word.</summary>
    public Vector2 PlaceOf(string part)
    {
        Refresh();
        return _places[Math.Max(0, _rig.FindBone(part))].Translation;
    }

    internal Picture? PictureOf(string part)
    {
        Refresh();
        return _looks[_rig.FindBone(part)].Picture;
    }

    /// <summary>What it showed when it was last drawn.</summary>
    internal override bool Shines => Array.Exists(_looks, static look => look is { Picture.Shines: true });

    public override void Draw(Batch batch)
    {
        Refresh();
        for (var i = 1; i < _looks.Length; i++)
        {
            if (_looks[i].Ink is { } ink)
                Draw(batch, i, ink);
        }

        for (var i = 1; i < _looks.Length; i++)
        {
            if (_looks[i].Picture is { } picture)
                Draw(batch, i, picture);
        }
    }

    protected internal override void OnWoken()
    {
        if (_data == null)
            throw new InvalidOperationException("A skeleton needs its data");
        Begin();
    }

    protected internal override void OnUpdated(float seconds)
    {
        seconds = (InRealTime ? Stage.Clock.RealDelta : seconds) * Speed;
        _fade = MathF.Max(0, _fade - seconds);
        if (_litFor > 0 && (_litFor -= seconds) <= 0)
            Flash = 0;
        if (_ground.Advance(seconds, Happened))
            FadeFromHere();
        if (_over.Clip == null)
            return;
        _over.Advance(seconds, Happened);
        if (_over.IsDone)
            StopOver();
    }

    /// <summary>Dresses and begins to move, once it is in a scene and whenever its data changes.</summary>
    private void Begin()
    {
        _wardrobe = new Wardrobe(_rig, Stage.Pictures);
        _wardrobe.Wear(_skin);
        if (Clip != null && !Play(Clip))
            Stage.Log.Warning($"{this} has no clip \"{Clip}\"");
    }

    /// <summary>What is seen now gives way to what comes over a moment, so that no limb leaps.</summary>
    private void FadeFromHere()
    {
        if (!_wasSeen)
            return;
        _before.CopyFrom(_pose);
        _fade = FadeSeconds;
    }

    /// <summary>Finds how all parts stand and what they show.</summary>
    private void Refresh()
    {
        _pose.Reset();
        for (var i = 0; i < _looks.Length; i++)
            _looks[i] = _wardrobe!.Find(_attached[i] ?? _rig.Bones[i].Picture);
        Apply(_ground);
        Apply(_over);
        if (_fade > 0)
            _pose.MixWith(_before, _fade / FadeSeconds);
        var own = Transform.World;
        _pose.Place(FlipX ? Matrix3x2.CreateScale(-1, 1) * own : own, _places);
        _wasSeen = true;
    }

    private void Apply(ClipRun run)
    {
        if (run.Clip is not { } clip)
            return;
        if (clip.Over is { } below)
            Apply(below, run.TimeBelow);
        Apply(clip, run.Time);
    }

    private void Apply(ClipPlan clip, float time)
    {
        _pose.Apply(clip, time);
        foreach (var motion in clip.Motions)
        {
            if (_attached[motion.Bone] == null && motion.ShownAt(time) is { } shown)
                _looks[motion.Bone] = _wardrobe!.Find(shown);
        }
    }

    private void Draw(Batch batch, int part, Picture picture)
    {
        var bone = _rig.Bones[part];
        var place = _looks[part].PlaceOf(picture, bone) * _places[part];
        batch.Draw(picture, place, new Paint(Tint * bone.Tint) { Flash = Flash, Grey = Grey });
    }
}
