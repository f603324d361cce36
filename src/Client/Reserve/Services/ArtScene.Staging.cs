/*
 * Stages an art scene by switching its lights, running its timeline and dimming its colours. The
 * lights are searched once and kept until an update drops or replaces the list. Dimming notes each
 * thing's first colour, then a tween moves one share between 0 and 1, and every step mixes the
 * tints anew from those notes. The way back runs the same share down and then forgets the notes.
 */
using Gloamfield.Client.Reserve.Timelines;
using Gloamfield.Client.Util;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Framework;

// For staging a moment in front of a backdrop: its lights, its timeline, and dimming it.
public partial class ArtScene
{
    /// <summary>
    /// The colours from before the dimming; null while nothing is dimmed.
    /// </summary>
    private Dictionary<ITinted, Color>? _undimmed;
    private List<Drawable>? _lights;
    private float _luminance = 1;
    private float _luminanceSpeed = 1;
    private float _dimmed; // from 0 to 1
    private Tween _dimming;

    /// <summary>All that it draws in the layer of light.</summary>
    public List<Drawable> AllArtLight => _lights ??= LightsBelow(Object);

    /// <summary>
    /// The next use of AllArtLight searches again.
    /// </summary>
    public void UpdateArtSceneLight() => _lights = null;

    /// <summary>
    /// From here on the light switches act on the sky's lights, not the scene's own, until
    /// UpdateArtSceneLight.
    /// </summary>
    public void UpdateMainSceneLight(SceneObject sky) => _lights = LightsBelow(sky);

    public void SetSceneLightVisible(bool isVisible) => AllArtLight.ForEach(light => light.Enabled = isVisible);

    public void SetArtSceneVisible(bool isVisible, bool isSetLight)
    {
        Object.Active = isVisible;
        if (isSetLight)
            SetSceneLightVisible(isVisible);
    }

    /// <param name="asset">The object that holds the clips.</param>
    public bool PlayTimeline(SceneObject asset, float startTime)
    {
        if (Get<Timeline>() is not { } timeline)
        {
            Utils.Debugger.LogError($"ArtScene {Object.Name} no timeline script!");
            return false;
        }

        timeline.Asset = asset;
        timeline.Play(startTime);
        return true;
    }

    public void PlayTimelineForEditor(double time) => Get<Timeline>()?.Time = (float)time;

    public void StopTimeline() => Get<Timeline>()?.Stop();

    /// <summary>Dims all of it to a share of its colours, in one second divided by the speed.</summary>
    public void SetObjectLuminance(float luminance0_1, float luminanceSpeed)
    {
        var things = new List<ITinted>();
        Object.GetAllBelow(things);
        _undimmed ??= [];
        // TryAdd keeps the first colour noted: a second call in mid-dimming would otherwise take a
        // darkened tint for the true one.
        things.ForEach(thing => _undimmed.TryAdd(thing, thing.Tint));
        (_luminance, _luminanceSpeed) = (luminance0_1, luminanceSpeed);
        // Only the way still to go takes time: from 0.4 at speed 2 it is 0.3 seconds.
        Dim(1, (1 - _dimmed) / luminanceSpeed);
    }

    /// <summary>The way back takes half as long.</summary>
    public void ResetObjectLuminanceToDefault() => Dim(0, _dimmed / (2 * _luminanceSpeed)).OnDone(() => _undimmed = null);

    protected override void CpnStart()
    {
        var loaded = ArtSceneLoadedArgs.Create();
        loaded.Set(this);
        ClientEntry.Event.Fire(this, loaded);
    }

    private static List<Drawable> LightsBelow(SceneObject root)
    {
        var drawn = new List<Drawable>();
        // SetArtSceneVisible may have made the object inactive just before, and its lights must
        // still be found.
        root.GetAllBelow(drawn, evenInactive: true);
        return drawn.FindAll(static one => one.SortingLayer == "Light");
    }

    private Tween Dim(float to, float seconds)
    {
        // Two running tweens would both write the share.
        _dimming.Kill();
        return _dimming = Stage.Tweens.Value(this, _dimmed, to, seconds, static (scene, share) => scene.ShowDimmed(share))
            .Ease(Ease.Linear);
    }

    private void ShowDimmed(float share)
    {
        _dimmed = share;
        // With luminance 0.4 and share 0.5, each colour goes 0.3 of the way to black; its alpha
        // stays.
        foreach (var (thing, color) in _undimmed ?? [])
            thing.Tint = Color.Lerp(color, Color.Black with { A = color.A }, share * (1 - _luminance));
    }
}
