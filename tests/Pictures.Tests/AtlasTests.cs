/*
 * Packs several hundred pictures of random size into an atlas, reads back the index and the pages
 * it wrote, and checks the places on them. The random numbers have a fixed seed, so a failure can
 * be repeated. Everything goes into a temporary folder that Dispose deletes, including the cache
 * below it.
 */
using SkiaSharp;

namespace Gloamfield.Pictures.Tests;

public sealed class AtlasTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield-test-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void Pictures_keep_their_distance_and_equal_ones_share_a_place()
    {
        var random = new Random(1);
        var pictures = Enumerable.Range(0, 400)
            .Select(i => (Name: $"{i}", Size: new SKSizeI(random.Next(8, 300), random.Next(8, 300))))
            .Select(thing => new Painted($"things/{thing.Name}", "battle", thing.Size, "", () => Plain(thing.Size)) { Key = thing.Name })
            .ToList();
        // The copy has another name but the same Key, and so has to get the same page and area.
        pictures.Add(pictures[7] with { Name = "things/alias" });

        var atlas = new Atlas();
        atlas.Add(pictures);
        atlas.Write(_folder.FullName, _folder.CreateSubdirectory("cache").FullName);

        var places = File.ReadLines(Path.Combine(_folder.FullName, "index.txt")).Skip(1)
            .Select(line => line.Split(' '))
            .ToDictionary(cells => cells[0], cells => (Page: cells[1], Area: AreaOf(cells)));
        Assert.Equal(places["things/7"], places["things/alias"]);
        // The alias would count as an overlap with its twin in the check of distances.
        places.Remove("things/alias");
        Assert.True(places.Values.Select(place => place.Page).Distinct().Count() > 1);
        var pages = places.Values.Select(place => place.Page).Distinct().ToDictionary(page => page, SizeOf);
        foreach (var (name, (page, area)) in places)
        {
            // Each area is grown by 4 on all sides and must still lie on its page and touch no
            // other area, which asks for a gap of at least 4 to neighbours and edges alike.
            var around = SKRectI.Inflate(area, 4, 4);
            Assert.True(pages[page].Contains(around), name);
            Assert.DoesNotContain(places,
                other => other.Key != name && other.Value.Page == page && other.Value.Area.IntersectsWith(around));
        }
    }

    private SKRectI SizeOf(string page)
    {
        // The codec tells the size from the picture's header, without decoding the page.
        using var codec = SKCodec.Create(Path.Combine(_folder.FullName, $"page-{page}.webp"));
        return codec.Info.Rect;
    }

    private static SKRectI AreaOf(string[] cells) =>
        SKRectI.Create(int.Parse(cells[2]), int.Parse(cells[3]), int.Parse(cells[4]), int.Parse(cells[5]));

    private static SKBitmap Plain(SKSizeI size) => new(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
}
