using System.Collections.Concurrent;
using System.Diagnostics;
using Gloamfield;
using Gloamfield.Sounds;

// Plays the recipes and scores in sound/ into content/Index/Sound.
//   dotnet run -c Release --project tools/Sounds                    what changed
//   dotnet run -c Release --project tools/Sounds -- --report        and measures every sound
return Mistakes.Tell(Bake);

void Bake()
{
    var root = Repository.Root;
    var library = new SoundLibrary(Path.Combine(root, "sound"));
    var output = Path.Combine(root, "content", "Index", "Sound");
    var memory = Directory.CreateDirectory(Path.Combine(root, "artifacts")).FullName;
    var cache = new SoundCache(output, Path.Combine(memory, "sounds.txt"), Path.Combine(root, "tools", "Sounds"));

    const int atOnce = 3; // a piece of music takes 150 MB while it is played
    var watch = Stopwatch.StartNew();
    var works = library.Works();
    var changed = works.Where(work => !cache.IsCurrent(work)).ToList();
    if (changed.Count > 0)
    {
        Parallel.ForEach(Partitioner.Create(changed, loadBalance: true), new ParallelOptions { MaxDegreeOfParallelism = atOnce }, work =>
            SoundWriter.Write(work.Render(), cache.PathOf(work.Name), work.Quality, loops: work.LoopSeconds > 0));
        cache.Save(works);
        Console.WriteLine($"{changed.Count} sounds made in {watch.Elapsed.TotalSeconds:0.0} s");
    }

    if (args is ["--report"])
    {
        Console.WriteLine("sound                          seconds   LUFS   peak     Hz   seam    KB");
        foreach (var path in works.Select(work => cache.PathOf(work.Name)))
        {
            var sound = Measures.Of(SoundReader.Read(path));
            Console.WriteLine($"{Path.GetRelativePath(output, path),-30} {sound.Seconds,7:0.00} {sound.Loudness,6:0.0} {sound.Peak,6:0.0} "
                + $"{sound.Brightness,6:0} {sound.Seam,6:0.00} {new FileInfo(path).Length / 1024,5}");
        }
    }
}
