using Raylib_cs;

namespace Gloamfield.Engine.Graphics;

/// <summary>Pixels that a camera draws, to be shown as a picture: the portrait of a hero, for example.</summary>
public sealed class RenderTexture : IDisposable
{
    private readonly Texture _texture;
    private uint _framebuffer;

    /// <param name="pixelsPerUnit">How large the picture is where it is shown in its own size.</param>
    public RenderTexture(int width, int height, float pixelsPerUnit = 1)
    {
        _texture = new Texture(width, height);
        Picture = new Picture("rendered", _texture, 0, 0, width, height) { PixelsPerUnit = pixelsPerUnit };
    }

    public Picture Picture { get; }

    public int Width => _texture.Width;

    public int Height => _texture.Height;

    internal uint FramebufferId => _framebuffer != 0 ? _framebuffer : _framebuffer = Load();

    public void Dispose()
    {
        if (_framebuffer != 0 && Raylib.IsWindowReady())
            Rlgl.UnloadFramebuffer(_framebuffer);
        _framebuffer = 0;
        _texture.Dispose();
    }

    /// <summary>The pixels as they are now, four bytes each, the upper row first.</summary>
    internal unsafe byte[] Read()
    {
        var pixels = Rlgl.ReadTexturePixels(_texture.Id, Width, Height, PixelFormat.UncompressedR8G8B8A8);
        var copy = new ReadOnlySpan<byte>(pixels, Width * Height * 4).ToArray();
        Raylib.MemFree(pixels);
        return copy;
    }

    private uint Load()
    {
        var texture = _texture.Id; // first, for it asks for a window
        var framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(framebuffer, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return Rlgl.FramebufferComplete(framebuffer)
            ? framebuffer
            : throw new NotSupportedException("the graphics driver can't draw into textures");
    }
}
