/*
 * Draws a finished quad list into the offscreen target with a plain BasicEffect. Draw turns each
 * quad into four corners, sets the device state, then makes one call for each run of neighbouring
 * quads on the same texture. The two arrays are kept between calls and only grow, so repeated
 * lists of similar size allocate no new ones.
 */
using Desktop;
using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Bench;

/// <summary>The least that can be done to draw the same quads in the same order: corners into an array, a call for each texture change.</summary>
sealed class BareLoop(Offscreen screen)
{
    readonly BasicEffect effect = new(screen.Device) { TextureEnabled = true, VertexColorEnabled = true };
    VertexPositionColorTexture[] corners = [];
    int[] order = [];

    public void Draw(DrawList list)
    {
        GraphicsDevice device = screen.Device;
        ReadOnlySpan<Quad> quads = list.Quads;
        // Both arrays grow together to twice the need, so the indices reach as far as the corners
        // do.
        if (corners.Length < quads.Length * 4)
        {
            corners = new VertexPositionColorTexture[quads.Length * 8];
            // Two triangles per quad: indices 6 to 11 become 4, 5, 6, 4, 6, 7.
            order = Enumerable.Range(0, quads.Length * 12).Select(i => i / 6 * 4 + new[] { 0, 1, 2, 0, 2, 3 }[i % 6]).ToArray();
        }
        for (int i = 0; i < quads.Length; i++)
        {
            ref readonly Quad quad = ref quads[i];
            var color = new Microsoft.Xna.Framework.Color { PackedValue = quad.Color };
            (_, float top, float high) = screen.Renderer.FindPage(quad.Page);
            // A page is a horizontal band of its texture: with top 0.5 and high 0.25, a V of 0.4
            // becomes 0.6.
            float v0 = top + quad.V0 * high, v1 = top + quad.V1 * high;
            corners[i * 4] = new(new(quad.TopLeft, 0), color, new(quad.U0, v0));
            corners[i * 4 + 1] = new(new(quad.TopRight, 0), color, new(quad.U1, v0));
            corners[i * 4 + 2] = new(new(quad.BottomRight, 0), color, new(quad.U1, v1));
            corners[i * 4 + 3] = new(new(quad.BottomLeft, 0), color, new(quad.U0, v1));
        }

        device.SetRenderTarget(screen.Target);
        device.Clear(Microsoft.Xna.Framework.Color.Black);
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = RasterizerState.CullNone;
        device.SamplerStates[0] = SamplerState.LinearClamp;
        // Bottom and top are swapped, so y runs downwards from the upper edge.
        effect.Projection = Matrix.CreateOrthographicOffCenter(0, list.ViewSize.X, list.ViewSize.Y, 0, 0, 1);
        for (int start = 0, end; start < quads.Length; start = end)
        {
            Texture2D texture = screen.Renderer.FindPage(quads[start].Page).Texture;
            // Only neighbours are joined, as without depth later quads must cover earlier ones:
            // textures A, A, B, A take three calls.
            for (end = start + 1; end < quads.Length && screen.Renderer.FindPage(quads[end].Page).Texture == texture;) end++;
            effect.Texture = texture;
            effect.CurrentTechnique.Passes[0].Apply();
            // The vertex offset moves to the run's first corner, so the indices can start from 0
            // for each run.
            device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, corners, start * 4, (end - start) * 4, order, 0, (end - start) * 2);
        }
        device.SetRenderTarget(null);
    }
}
