using System.Numerics;
using Engine;

namespace Game;

/// <summary>Two pale images of a hunter that hurry after a dash and fade as they catch up.</summary>
public sealed class dash_images : Visual, IAnimated
{
    const int frames_behind = 4, images = 2;
    const float strongest = 0.5f, full_distance = 60;        // nearer images are fainter

    public hunter_script hunter = null!;                     // set by the scene

    readonly Vector2[] places = new Vector2[frames_behind * images + 1];
    int now;

    public override bool IsEmpty => !hunter.dash_bool;

    public void Advance(float gameSeconds)
    {
        Vector2 place = new(hunter.Object.X, hunter.Object.Y);
        if (!hunter.dash_bool) Array.Fill(places, place);    // begins at his heels
        else if (gameSeconds > 0) places[now = (now + 1) % places.Length] = place;
    }

    public override void Draw(DrawList list)
    {
        for (int image = images; image > 0; image--)
        {
            Vector2 behind = places[(now + places.Length - image * frames_behind) % places.Length] - places[now];
            float light = strongest / image * MathF.Min(behind.Length() / full_distance, 1);
            if (light > 0.02f) hunter.my_SkeletonAnimation.Draw(list, light, behind);
        }
    }
}
