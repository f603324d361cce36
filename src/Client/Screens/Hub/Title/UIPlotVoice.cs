using Gloamfield.Engine.Sound;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>What is heard with a picture of the story.</summary>
public sealed class UIPlotVoice : GameComponent
{
    private SoundHandle handle;

    /// <summary>A row of the Audio table.</summary>
    public int ENId { get; set; }

    /// <summary>Another for Simplified Chinese, if there is one.</summary>
    public int CNId { get; set; }

    public void PlayVoice() =>
        handle = Utils.Sound.PlayVoice(CNId > 0 && ClientEntry.Localization.Language == Language.ChineseSimplified ? CNId : ENId);

    public void StopVoice() => Utils.Sound.StopSound(handle);
}
