namespace Gloamfield.Client.Screens.Hub;

/// <summary>What is seen behind the main screen: the place of the chosen level. Only that one's pictures are loaded.</summary>
public sealed class Backdrop : Component
{
    private const float CrossFadeSeconds = 0.25f;

    private string _wanted = "";
    private string _shown = "";
    private SceneObject? _place;
    private Task _reading = Task.CompletedTask;

    /// <summary>All pictures of a place are named after it.</summary>
    public static string PicturesOf(string place) => $"backdrops/{place}/";

    /// <param name="place">As <see cref="LevelIsland.PlaceOf"/> names it.</param>
    public void Show(string place)
    {
        if (_wanted == place)
            return;
        _wanted = place;
        _reading = Stage.Pictures.ReadAhead(PicturesOf(place));
        if (_place == null)
            Change();
    }

    protected override void OnUpdated(float seconds)
    {
        if (_shown != _wanted && _reading.IsCompleted)
            Change();
    }

    /// <summary>The next place appears above the one before.</summary>
    private void Change()
    {
        _shown = _wanted;
        var before = _place;
        _place = Stage.Content.Template($"Ui/Backdrops/{_shown}").Create(Object);
        if (before == null)
            return;
        var veil = _place.GetOrAdd<FadeGroup>();
        veil.Alpha = 0;
        Stage.Tweens.Fade(veil, 1, CrossFadeSeconds).InRealTime().OwnedBy(veil).OnDone(() =>
        {
            before.Destroy();
            if (veil.Object == _place)
                Stage.Pictures.Release("backdrops/", PicturesOf(_shown), PicturesOf(_wanted));
        });
    }
}
