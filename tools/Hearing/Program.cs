/*
 * Runs one match from a level and a seed, and prints what a recorder in the sound card's place
 * took down. The callback given to Match.Play connects the recorder to the stage's sounds and
 * hands back its Step, which makes the tracks grow. They are read only after the match: first for
 * a table by minute, then for one by sound, and last for the sound file. Wrong arguments end the
 * program with 1 before anything is played.
 */
using Gloamfield;
using Gloamfield.Balance;
using Gloamfield.Hearing;
using Gloamfield.Sounds;

// Plays a battle without a window, mixes all that a player would hear, and measures it. Jingles of windows are missing.
//   dotnet run -c Release --project tools/Hearing -- LEVEL SEED    and leaves the mix in artifacts/battle.ogg
if (args is not [var levelText, var seedText] || !int.TryParse(levelText, out var level) || !int.TryParse(seedText, out var seed))
{
    Console.Error.WriteLine("usage: dotnet run -c Release --project tools/Hearing -- LEVEL SEED");
    return 1;
}

using var recorder = new Recorder();
var outcome = Match.Play(new Bout(level, seed, Needs.Of(level)), stage =>
{
    stage.Sounds.TurnOn(recorder);
    return recorder.Step;
});
// The mix has been through the limiter by now, while the peaks printed below were taken before it.
var (music, effects, mix) = (recorder.Music.ToStereo(), recorder.Effects.ToStereo(), recorder.Mix.ToStereo());
Console.WriteLine($"level {level}, seed {seed}: {(outcome.Won ? "won" : "lost")} after {outcome.Seconds:0} s\n");
Console.WriteLine("minute   music  effects     mix   peak   limited");
const int minute = Stereo.Rate * 60;
for (var start = 0; start < mix.Length; start += minute)
{
    // The last row covers what is left: 150 seconds give two full minutes and a row of 30 seconds.
    var length = Math.Min(minute, mix.Length - start);
    Console.WriteLine($"{start / minute,6} {Loudness.OfMusic(music.Slice(start, length)),7:0.0} "
        + $"{Loudness.OfMusic(effects.Slice(start, length)),8:0.0} {Loudness.OfMusic(mix.Slice(start, length)),7:0.0} "
        + $"{recorder.PeakOf(start, length),6:0.00} {recorder.LimitedOf(start, length),8:0.0} %");
}

Console.WriteLine("\nsound                plays   seconds   of all that is sharp");
var sharp = recorder.Heard.Sum(static sound => sound.Sharpness);
foreach (var sound in recorder.Heard.OrderByDescending(static sound => sound.Plays))
    Console.WriteLine($"{sound.Name,-20} {sound.Plays,5} {sound.Seconds,9:0} {100 * sound.Sharpness / sharp,9:0} %");
SoundWriter.Write(mix, Path.Combine(Repository.Root, "artifacts", "battle.ogg"), quality: 0.4f, loops: false);
return 0;
