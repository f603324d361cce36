namespace Gloamfield.Reserve.Widgets;

/// <summary>Gives the image beside it the Chinese or the English form of a picture with writing in it.</summary>
public sealed class LanguagesImage : UiPart
{
    public const string ChineseSimplifiedPath = "ImgChineseSimplified/";
    public const string EnglishPath = "ImgEnglish/";

    public bool useNativeSize;

    private string? _ownName;

    public Image ChangeImg => Get<Image>() ?? throw new InvalidOperationException($"{this} needs an Image");

    /// <param name="imageName">That of the template's picture unless given.</param>
    public void SetImage(string imageName = "")
    {
        if (StandaloneGame.Instance is not { _languageReplace: true })
            return;
        _ownName ??= Path.GetFileName(ChangeImg.Picture?.Name);
        if ((imageName != "" ? imageName : _ownName) is not { } name)
        {
            Utils.Debugger.LogWarning(Object.Name + "  sprite 关联为空 (it has no picture)");
            return;
        }

        var folder = ClientEntry.Localization.Language == Language.ChineseSimplified ? ChineseSimplifiedPath : EnglishPath;
        ChangeImg.Picture = Utils.Actor.LoadLanguagesImage(folder + name);
        SetnativeSize();
    }

    public void SetnativeSize()
    {
        if (useNativeSize && ChangeImg.Picture is { } picture)
            Rect.Size = picture.Size;
    }

    protected override void OnStarted() => SetImage();
}
