namespace Gloamfield.Reserve.Widgets;

/// <summary>Shows the picture that a column of a row names. Its pixels come when they are first drawn.</summary>
public sealed class UIAsyncImage : Image
{
    public void SetupImagePath(GameDataRowBase row, string imagePath) =>
        Picture = ClientEntry.TableReferenceResourceLoader.LoadSpriteSync(row, imagePath);
}
