using Gloamfield.Client.Platform;
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Platform;

/// <summary>What stands in for the services of a phone.</summary>
internal sealed class PlatformSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIPracticeFilm, () => new UIPracticeFilm.Showing(static _ => { })),
    ];
}
