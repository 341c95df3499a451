/*
 * Keeps painted pages in textures that hold several each, and turns the quads of a DrawList into
 * draw calls on the current target. Draw first takes new pictures from the book, then writes four
 * corners a quad into one array, uploads it and walks the quads in order, ending a run where
 * texture, clip or blending changes. MakeBuffers keeps corners, vertices and indices at one
 * capacity, in which slot 0 is set aside for the background. Device and book belong to the caller.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Art;
using Engine;
using Microsoft.Xna.Framework.Graphics;
using Color = Microsoft.Xna.Framework.Color;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Desktop;

/// <summary>Draws a list of quads: one vertex upload a frame, one draw call for each run of the same page and clip.</summary>
public sealed class Renderer : IDisposable
{
    /// <summary>
    /// Field order and layout must agree: 8 bytes of place, 4 of colour and 8 of texture
    /// coordinates give the offsets 0, 8 and 12.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Vertex(Vector2 place, uint color, float u, float v) : IVertexType
    {
        public Vector2 Place = place;
        public uint Color = color;
        public float U = u, V = v;

        static readonly VertexDeclaration layout = new(
            new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
            new VertexElement(8, VertexElementFormat.Color, VertexElementUsage.Color, 0),
            new VertexElement(12, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0));

        readonly VertexDeclaration IVertexType.VertexDeclaration => layout;
    }

    const int pagesPerTexture = PictureBook.PagesPerTexture;

    // Bytes a frame; a small picture costs a call as well. On a busy machine time runs out first.
    const int mostUploads = 4 << 20, callCost = 8 << 10;
    const double mostUploadMs = 6;

    readonly GraphicsDevice device;
    readonly PictureBook book;
    readonly SpriteEffect effect;
    readonly Texture2D white;
    /// <summary>
    /// Found by page / pagesPerTexture; the list only grows.
    /// </summary>
    readonly List<Texture2D> textures = [];
    readonly RasterizerState clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    DynamicVertexBuffer? vertices;
    IndexBuffer? indices;
    Vertex[] corners = [];

    public Renderer(GraphicsDevice device, PictureBook book)
    {
        this.device = device;
        this.book = book;
        effect = new(device);
        white = new(device, 1, 1);
        white.SetData([Color.White]);
        MakeBuffers(4096);
    }

    /// <summary>The texture that holds a page and the page's height in it, from 0 to 1.</summary>
    public (Texture2D Texture, float Top, float Height) FindPage(int page) =>
        (textures[page / pagesPerTexture], page % pagesPerTexture / (float)pagesPerTexture, 1f / pagesPerTexture);

    /// <summary>Draw calls of the last picture.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>Draws onto the current target of the given size, with black bars where its shape is beyond the game's.</summary>
    public void Draw(DrawList list, int width, int height)
    {
        TakeUploads();
        Rectangle area = Letterbox.Fit(width, height);
        bool fills = area.Width == width && area.Height == height;
        var background = new Color { PackedValue = list.ClearColor.Premultiplied() };
        // With bars the clear gives the black, and the quad in slot 0 paints the background inside
        // the area.
        device.Clear(fills ? background : Color.Black);
        device.Viewport = new(area);
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = clipped;
        device.SamplerStates[0] = SamplerState.LinearClamp;

        // The effect counts in pixels of the viewport.
        float scale = area.Height / list.ViewSize.Y;
        Engine.View.PixelsPerUnit = scale;
        // Width has its own scale because Fit rounds to whole pixels; one scale for both could
        // miss the right edge by a fraction.
        effect.TransformMatrix = Microsoft.Xna.Framework.Matrix.CreateScale(area.Width / list.ViewSize.X, scale, 1);
        effect.CurrentTechnique.Passes[0].Apply();

        DrawCalls = 0;
        ReadOnlySpan<Quad> quads = list.Quads;
        MakeBuffers(quads.Length + 1);
        if (!fills) Fill(0, new Quad
        {
            TopRight = new(list.ViewSize.X, 0), BottomRight = list.ViewSize, BottomLeft = new(0, list.ViewSize.Y), Color = background.PackedValue,
        });
        for (int i = 0; i < quads.Length; i++) Fill(i + 1, quads[i]);
        // Discard lets the device go on reading the last frame's corners while these are written.
        // Without bars slot 0 may hold old corners, but no run draws it.
        vertices!.SetData(corners, 0, (quads.Length + 1) * 4, SetDataOptions.Discard);
        device.SetVertexBuffer(vertices);
        device.Indices = indices;

        if (!fills) DrawRun(white, area, 0, 1);
        device.BlendState = BlendState.Opaque;
        for (int start = 0, end; start < quads.Length; start = end)
        {
            // Quads before list.Opaque overwrite what is below them, those from it on are blended.
            if (start == list.Opaque) device.BlendState = BlendState.AlphaBlend;
            int texture = quads[start].Page / pagesPerTexture;
            short clip = quads[start].Clip;
            // Stopping at list.Opaque makes a run start exactly there, or the switch above would
            // be missed. Five alike quads with Opaque at 3 give two runs, 0 to 2 and 3 to 4.
            for (end = start + 1; end < quads.Length && end != list.Opaque && quads[end].Page / pagesPerTexture == texture && quads[end].Clip == clip;) end++;
            DrawRun(textures[texture], ToPixels(list.Clips[clip], area, scale), start + 1, end - start);
        }
    }

    /// <summary>
    /// Here first is a slot in corners, one more than the index in the list. Each slot has six
    /// indices, for two triangles.
    /// </summary>
    void DrawRun(Texture2D texture, Rectangle clip, int first, int count)
    {
        if (clip.Width <= 0 || clip.Height <= 0) return;

        device.ScissorRectangle = clip;
        device.Textures[0] = texture;
        device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, first * 6, count * 2);
        DrawCalls++;
    }

    /// <summary>
    /// Pages lie below each other in a texture, so only V is squeezed. If a texture held 4 pages, V
    /// 0.5 of page 6 would become (2 + 0.5) / 4 = 0.625.
    /// </summary>
    void Fill(int number, in Quad quad)
    {
        const float share = 1f / pagesPerTexture;
        int place = quad.Page % pagesPerTexture;
        float top = (place + quad.V0) * share, bottom = (place + quad.V1) * share;
        Span<Vertex> four = corners.AsSpan(number * 4, 4);
        four[0] = new(quad.TopLeft, quad.Color, quad.U0, top);
        four[1] = new(quad.TopRight, quad.Color, quad.U1, top);
        four[2] = new(quad.BottomRight, quad.Color, quad.U1, bottom);
        four[3] = new(quad.BottomLeft, quad.Color, quad.U0, bottom);
    }

    /// <summary>
    /// Rounds outward so that partly covered pixels stay: at scale 1.5, X from 1 to 3 becomes
    /// pixels 1 to 5. A clip outside the area comes out empty, and DrawRun skips it.
    /// </summary>
    static Rectangle ToPixels(Vector4 clip, Rectangle area, float scale)
    {
        int left = (int)MathF.Floor(clip.X * scale), top = (int)MathF.Floor(clip.Y * scale);
        int right = (int)MathF.Ceiling(clip.Z * scale), bottom = (int)MathF.Ceiling(clip.W * scale);
        return Rectangle.Intersect(new(area.X + left, area.Y + top, Math.Max(0, right - left), Math.Max(0, bottom - top)), area);
    }

    /// <summary>Makes room for so many pages: a new texture takes a tenth of a second, too long for the middle of a battle.</summary>
    public void Reserve(int pages)
    {
        while (textures.Count * pagesPerTexture < pages)
            textures.Add(new(device, PictureBook.PageWidth, PictureBook.PageHeight * pagesPerTexture));
    }

    /// <summary>Brings pictures that have been painted since to the device, as many as a frame has time for; <see cref="Draw"/> does it too.</summary>
    public void TakeUploads()
    {
        long start = Stopwatch.GetTimestamp();
        // TryTakeUpload stands last, so nothing leaves the book once the budget is spent. Cost is
        // checked before each upload and the last may overshoot: pictures of 256 x 256 cost 270336
        // each, so 16 are taken if time allows.
        for (int cost = 0; cost < mostUploads && Stopwatch.GetElapsedTime(start).TotalMilliseconds < mostUploadMs && book.TryTakeUpload(out PageUpload upload);)
        {
            cost += upload.Width * upload.Height * 4 + callCost;
            Reserve(upload.Page + 1);
            var place = new Rectangle(upload.X, upload.Page % pagesPerTexture * PictureBook.PageHeight + upload.Y, upload.Width, upload.Height);
            textures[upload.Page / pagesPerTexture].SetData(0, place, upload.Pixels, 0, upload.Width * upload.Height * 4);
        }
    }

    void MakeBuffers(int quads)
    {
        // The old corners are not copied when the buffers grow, so this must run before the first
        // Fill of a frame.
        if (corners.Length >= quads * 4) return;

        vertices?.Dispose();
        indices?.Dispose();
        // Powers of two make growth rare: 5000 quads get room for 8192.
        quads = (int)BitOperations.RoundUpToPowerOf2((uint)quads);
        corners = new Vertex[quads * 4];
        vertices = new(device, typeof(Vertex), corners.Length, BufferUsage.WriteOnly);
        indices = new(device, IndexElementSize.ThirtyTwoBits, quads * 6, BufferUsage.WriteOnly);
        int[] order = [0, 1, 2, 0, 2, 3];
        // Indices depend on the slot alone and are written only here; slot 1 gets 4, 5, 6, 4, 6,
        // 7, matching the corner order in Fill.
        indices.SetData(Enumerable.Range(0, quads * 6).Select(i => i / 6 * 4 + order[i % 6]).ToArray());
    }

    public void Dispose()
    {
        foreach (Texture2D texture in textures) texture.Dispose();
        white.Dispose();
        vertices?.Dispose();
        indices?.Dispose();
        effect.Dispose();
        clipped.Dispose();
    }
}
