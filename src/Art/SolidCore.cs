using Engine;

namespace Art;

/// <summary>Finds the part of a painted picture that hides whatever is behind it.</summary>
static class SolidCore
{
    /// <param name="pixels">With one more around the picture, which only feeds the filter.</param>
    public static SolidPart Find(ReadOnlySpan<uint> pixels, int width, int height)
    {
        // Row by row, each column knows how far up it is solid; a stack of rising columns gives the largest rectangle that ends here.
        int[] solid = new int[width], rising = new int[width];
        int largest = 0;
        (int Left, int Top, int Right, int Bottom) best = default;
        for (int y = 1; y < height - 1; y++)
        {
            int open = 0;
            for (int x = 1; x < width; x++)
            {
                solid[x] = x < width - 1 && pixels[y * width + x] >> 24 == 255 ? solid[x] + 1 : 0;
                while (open > 0 && solid[rising[open - 1]] >= solid[x])
                {
                    int high = solid[rising[--open]], left = open > 0 ? rising[open - 1] + 1 : 1;
                    if (high * (x - left) <= largest) continue;
                    largest = high * (x - left);
                    best = (left, y - high + 1, x, y + 1);
                }
                rising[open++] = x;
            }
        }
        // A pixel on the screen mixes neighbours, hence one less at each side. Places count from the picture's own corner.
        (float wide, float tall) = (width - 2, height - 2);
        return best.Right - best.Left < 3 || best.Bottom - best.Top < 3 ? default
            : SolidPart.Of(best.Left / wide, best.Top / tall, (best.Right - 2) / wide, (best.Bottom - 2) / tall);
    }
}
