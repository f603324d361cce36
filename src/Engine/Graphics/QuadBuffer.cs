using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Gloamfield.Engine.Graphics;

[StructLayout(LayoutKind.Sequential)]
internal struct Vertex(Vector2 position, Vector2 source, uint color, uint effects)
{
    /// <summary>Pixels from the target's upper left corner.</summary>
    public Vector2 Position = position;

    /// <summary>The place on the texture from 0 to 1; negative for plain colour.</summary>
    public Vector2 Source = source;

    /// <summary>Four bytes, multiplied by alpha.</summary>
    public uint Color = color;

    /// <summary>Four bytes: flash, grey, dissolve, glow.</summary>
    public uint Effects = effects;
}

/// <summary>Collects quads and sends them to the graphics card together: a few calls a frame instead of a dozen for each quad.</summary>
internal sealed unsafe class QuadBuffer : IDisposable
{
    private const int Capacity = 16384; // their corners are as many as 16-bit indices can tell apart
    private const int GlFloat = 0x1406;
    private const int GlByte = 0x1401;
    private const int GlZero = 0;
    private const int GlOne = 1;
    private const int GlSourceColor = 0x0300;
    private const int GlTargetColor = 0x0306;
    private const int GlAdd = 0x8006;

    private const string VertexShader =
        """
        #version 330
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 source;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 effects;
        uniform vec4 target;
        out vec2 place;
        out vec4 tint;
        flat out vec4 change;

        void main()
        {
            gl_Position = vec4(position * target.xy + target.zw, 0.0, 1.0);
            place = source;
            tint = color;
            change = effects;
        }
        """;

    // Without a graphics card the processor works through both sides of every "if", for each pixel: all of it has to be cheap.
    private const string FragmentShader =
        """
        #version 330
        in vec2 place;
        in vec4 tint;
        flat in vec4 change;
        uniform sampler2D page;
        out vec4 result;

        void main()
        {
            vec4 color = place.x < -0.5 ? vec4(1.0) : texture(page, place);
            if (change != vec4(0.0))
            {
                float light = dot(color.rgb, vec3(0.299, 0.587, 0.114));
                color.rgb = mix(color.rgb, vec3(light), change.y);
                color.rgb = mix(color.rgb, min(mix(vec3(light), color.rgb, 0.35) * 1.9, vec3(color.a)), change.x);

                vec2 grain = place * vec2(textureSize(page, 0)) * 0.03;
                vec2 wave = abs(fract(grain) - 0.5);
                wave = abs(fract(grain.yx * 1.3 + wave * 1.7) - 0.5);
                float noise = wave.x + wave.y;
                color *= clamp((noise - change.z * 1.1) * 12.0 + 1.0, 0.0, 1.0);
            }

            color *= tint;
            result = vec4(color.rgb, color.a * (1.0 - change.w));
        }
        """;

    private readonly Vertex[] _vertices = GC.AllocateArray<Vertex>(Capacity * 4, pinned: true);
    private readonly List<Run> _runs = [];
    private readonly uint _shader;
    private readonly int _targetPlace;
    private readonly uint _array;
    private readonly uint _buffer;
    private readonly uint _indices;
    private int _count;
    private Texture? _texture;
    private Bounds _clip;
    private (uint Framebuffer, int Width, int Height) _target;

    public QuadBuffer()
    {
        var shader = Raylib.LoadShaderFromMemory(VertexShader, FragmentShader);
        if (!Raylib.IsShaderValid(shader) || shader.Id == Rlgl.GetShaderIdDefault())
            throw new NotSupportedException("the graphics driver can't do OpenGL 3.3"); // drawing with a broken shader ends the process
        _shader = shader.Id;
        _targetPlace = Raylib.GetShaderLocation(shader, "target");

        Rlgl.SetBlendMode(BlendMode.Alpha); // the library remembers the mode of a window that was closed, a new one has this
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);

        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        _buffer = Rlgl.LoadVertexBuffer(null, Capacity * 4 * sizeof(Vertex), true);
        SetAttribute(0, 2, GlFloat, nameof(Vertex.Position));
        SetAttribute(1, 2, GlFloat, nameof(Vertex.Source));
        SetAttribute(2, 4, GlByte, nameof(Vertex.Color));
        SetAttribute(3, 4, GlByte, nameof(Vertex.Effects));
        ReadOnlySpan<int> triangles = [0, 1, 2, 0, 2, 3]; // the two of a quad, by its four corners
        var indices = new ushort[Capacity * 6];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + triangles[i % 6]);

        fixed (ushort* start = indices)
            _indices = Rlgl.LoadVertexBufferElement(start, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>What of the target may change, for the quads that follow.</summary>
    public Bounds Clip
    {
        get => _clip;
        set
        {
            if (value == _clip)
                return;
            EndRun(); // what was collected so far keeps the old one
            _clip = value;
        }
    }

    /// <summary>Directs the quads that follow to a target of this size.</summary>
    /// <param name="framebuffer">0 is the window.</param>
    public void Begin(uint framebuffer, int width, int height)
    {
        Flush();
        _target = (framebuffer, width, height);
        _clip = new Bounds(0, 0, width, height);
    }

    /// <summary>Fills the clipping with one colour.</summary>
    public void Clear(uint color)
    {
        Flush();
        if (_clip.Width <= 0 || _clip.Height <= 0)
            return;
        BindTarget();
        var isWhole = _clip == new Bounds(0, 0, _target.Width, _target.Height);
        if (!isWhole)
            SetScissor(_clip);
        Rlgl.ClearColor((byte)color, (byte)(color >> 8), (byte)(color >> 16), (byte)(color >> 24));
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableScissorTest();
    }

    /// <summary>Room for the four corners of one more quad, in a ring.</summary>
    /// <param name="texture">None if the quad is plain colour.</param>
    public Span<Vertex> Add(Texture? texture)
    {
        if (_count == Capacity)
            Flush();
        if (texture != _texture && texture != null)
        {
            texture.FinishReading(); // if it can't be read, that fails for who draws it, not for all
            if (_texture != null)
                EndRun();
            _texture = texture;
        }

        return _vertices.AsSpan(_count++ * 4, 4);
    }

    /// <summary>Draws all that was collected.</summary>
    /// <param name="isLight">Instead of covering what lies below, it is multiplied with that, twice.</param>
    public void Flush(bool isLight = false)
    {
        if (_count == 0)
            return;
        EndRun();
        Rlgl.DrawRenderBatchActive();
        if (isLight)
        {
            Rlgl.SetBlendFactorsSeparate(GlTargetColor, GlSourceColor, GlZero, GlOne, GlAdd, GlAdd);
            Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        }

        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling(); // mirrored pictures show their back
        BindTarget();
        Rlgl.EnableShader(_shader);
        SetScale();
        Rlgl.EnableVertexArray(_array);
        fixed (Vertex* start = _vertices)
            Rlgl.UpdateVertexBuffer(_buffer, start, _count * 4 * sizeof(Vertex), 0);
        Rlgl.ActiveTextureSlot(0);
        foreach (var run in CollectionsMarshal.AsSpan(_runs))
            Draw(run);

        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        if (isLight)
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _runs.Clear();
        _count = 0;
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_buffer);
        Rlgl.UnloadVertexBuffer(_indices);
        Rlgl.UnloadShaderProgram(_shader);
    }

    private static void SetAttribute(uint place, int count, int type, string field)
    {
        var offset = (int)Marshal.OffsetOf<Vertex>(field);
        Rlgl.SetVertexAttribute(place, count, type, type == GlByte, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(place);
    }

    private void EndRun()
    {
        var start = _runs.Count == 0 ? 0 : _runs[^1].End;
        if (start < _count)
            _runs.Add(new Run(_texture, _clip, start, _count));
        _texture = null;
    }

    private void Draw(in Run run)
    {
        var clip = run.Clip;
        if (clip.Width <= 0 || clip.Height <= 0)
            return;
        SetScissor(clip);
        if (run.Texture != null)
            Rlgl.EnableTexture(run.Texture.Id);
        Rlgl.DrawVertexArrayElements(run.Start * 6, (run.End - run.Start) * 6, null);
    }

    /// <summary>Textures have their first row on top, the window has it at the bottom.</summary>
    private void SetScissor(Bounds clip)
    {
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(clip.X, _target.Framebuffer != 0 ? clip.Y : _target.Height - clip.Y - clip.Height, clip.Width, clip.Height);
    }

    /// <summary>Done each time, for whoever makes a new texture to draw on leaves another target behind.</summary>
    private void BindTarget()
    {
        if (_target.Framebuffer == 0)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(_target.Framebuffer);
        Rlgl.Viewport(0, 0, _target.Width, _target.Height);
    }

    private void SetScale()
    {
        var toClip = new Vector4(2f / _target.Width, 2f / _target.Height, -1, -1);
        if (_target.Framebuffer == 0)
            (toClip.Y, toClip.W) = (-toClip.Y, 1);
        Rlgl.SetUniform(_targetPlace, &toClip, (int)ShaderUniformDataType.Vec4, 1);
    }

    /// <summary>Quads in a row that share a texture and a clipping.</summary>
    private readonly record struct Run(Texture? Texture, Bounds Clip, int Start, int End);
}

/// <summary>Whole pixels of a target, from its upper left corner.</summary>
internal readonly record struct Bounds(int X, int Y, int Width, int Height);
