/*
 * Controls how a backdrop looks during a staged moment. The extension methods on the scene keep
 * their state in a private component on the scene's object, made at first use: the cached list of
 * lights, the colours before dimming and the running tween. Dimming moves one share between 0 and
 * 1, from which each tint is computed anew.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;
using Gloamfield.Reserve.Timelines;

namespace Gloamfield.Reserve.Services;

/// <summary>For staging a moment in front of a backdrop: its lights, its timeline, and dimming it.</summary>
public static class SceneStaging
{
    extension(ArtScene scene)
    {
        /// <summary>All that it draws in the layer of light.</summary>
        public List<Drawable> AllArtLight => scene.Stagehand.Lights ??= LightsBelow(scene.Object);

        private Stagehand Stagehand => scene.Object.GetOrAdd<Stagehand>();

        // Only drops the list; the next read of AllArtLight collects it again from the scene's own
        // object.
        public void UpdateArtSceneLight() => scene.Stagehand.Lights = null;

        // From here on the light switches act on what lies below the sky, until
        // UpdateArtSceneLight drops that list.
        public void UpdateMainSceneLight(SceneObject sky) => scene.Stagehand.Lights = LightsBelow(sky);

        public void SetSceneLightVisible(bool isVisible) => scene.AllArtLight.ForEach(light => light.Enabled = isVisible);

        // The lights are switched separately because the list may come from a sky outside this
        // object.
        public void SetArtSceneVisible(bool isVisible, bool isSetLight)
        {
            scene.Object.Active = isVisible;
            if (isSetLight)
                scene.SetSceneLightVisible(isVisible);
        }

        /// <param name="asset">The object that holds the clips.</param>
        public bool PlayTimeline(SceneObject asset, float startTime)
        {
            // Without a timeline nothing is played, and false tells the caller so.
            if (scene.Get<Timeline>() is not { } timeline)
            {
                Utils.Debugger.LogError($"ArtScene {scene.Object.Name} no timeline script!");
                return false;
            }

            timeline.Asset = asset;
            timeline.Play(startTime);
            return true;
        }

        public void PlayTimelineForEditor(double time) => scene.Get<Timeline>()?.Time = (float)time;

        public void StopTimeline() => scene.Get<Timeline>()?.Stop();

        /// <summary>Dims all of it to a share of its colours, in one second divided by the speed.</summary>
        public void SetObjectLuminance(float luminance0_1, float luminanceSpeed) =>
            scene.Stagehand.Dim(scene.Object, luminance0_1, luminanceSpeed);

        /// <summary>The way back takes half as long.</summary>
        public void ResetObjectLuminanceToDefault() => scene.Stagehand.Undim();
    }

    /// <summary>
    /// Inactive objects are searched too, as the list is kept and must still hold lights that
    /// become active later.
    /// </summary>
    private static List<Drawable> LightsBelow(SceneObject root)
    {
        var drawn = new List<Drawable>();
        root.GetAllBelow(drawn, evenInactive: true);
        return drawn.FindAll(static one => one.SortingLayer == "Light");
    }

    /// <summary>Knows how all looked before it was dimmed.</summary>
    private sealed class Stagehand : Component
    {
        /// <summary>
        /// The colours to go back to; null while nothing is dimmed.
        /// </summary>
        private Dictionary<ITinted, Color>? _undimmed;
        private float _luminance = 1;
        private float _speed = 1;
        private float _dimmed; // from 0 to 1
        private Tween _dimming;

        public List<Drawable>? Lights { get; set; }

        public void Dim(SceneObject scene, float luminance, float speed)
        {
            var things = new List<ITinted>();
            scene.GetAllBelow(things);
            _undimmed ??= [];
            // TryAdd keeps the first colour noted. A second call during dimming would otherwise
            // take a darkened tint for the true one.
            things.ForEach(thing => _undimmed.TryAdd(thing, thing.Tint));
            (_luminance, _speed) = (luminance, speed);
            // Only the rest of the way is paid for: from 0.25 at speed 2 it takes 0.75 / 2 = 0.375
            // seconds.
            Dim(1, (1 - _dimmed) / speed);
        }

        /// <summary>
        /// From fully dimmed at speed 2 it takes 1 / 4 = 0.25 seconds. The colours are forgotten
        /// only at the end, since each step still needs them; the next dimming then notes fresh
        /// ones.
        /// </summary>
        public void Undim() => Dim(0, _dimmed / (2 * _speed)).OnDone(() => _undimmed = null);

        private Tween Dim(float to, float seconds)
        {
            // The running tween must end first, or two would write the same tints. The new one
            // starts from the share reached so far, so nothing jumps back.
            _dimming.Kill();
            return _dimming = Stage.Tweens.Value(this, _dimmed, to, seconds, static (scene, share) => scene.ShowDimmed(share))
                .Ease(Ease.Linear);
        }

        private void ShowDimmed(float share)
        {
            _dimmed = share;
            // Blends from the noted colour, not the current tint, so steps don't add up and share
            // 0 restores it exactly. With luminance 0.4 and share 0.5 it goes 0.3 of the way to
            // black; alpha stays.
            foreach (var (thing, color) in _undimmed ?? [])
                thing.Tint = Color.Lerp(color, Color.Black with { A = color.A }, share * (1 - _luminance));
        }
    }
}
