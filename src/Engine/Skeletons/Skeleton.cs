using System.Numerics;

namespace Engine;

/// <summary>A figure of bones and pictures that plays named animations on numbered tracks.</summary>
public sealed class Skeleton : Visual, IAnimated
{
    public const int TrackCount = 4;

    /// <summary>Name of the bones and animations, and name of the look; both count from the next <see cref="Rebuild"/>.</summary>
    public string DataName { get; set; } = "";

    /// <summary>Rules also read it as the kind of a monster, and may change it without a rebuild.</summary>
    public string SkinName { get; set; } = "";

    /// <summary>Colour that the figure is filled with, and how far (0 to 1): the flash of a hit.</summary>
    public Color FillColor { get; set; } = Color.White;
    public float FillPhase { get; set; }

    /// <summary>Speed of all tracks; 0 freezes the figure.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Takes up the data and skin names: setup pose, no animation, full alpha.</summary>
    public void Rebuild() { }

    /// <summary>Plays an animation at once. One that already loops on the track goes on without a visible restart.</summary>
    public void Set(int track, string animation, bool loop) { }

    /// <summary>Plays an animation after the current one has ended (a looping one: at the end of its round).</summary>
    public void Queue(int track, string animation, bool loop) { }

    /// <summary>Name of the current animation, also when it has ended and holds its last pose; "" when there is none.</summary>
    public string Current(int track = 0) => "";

    public void ClearTrack(int track) { }
    public void ClearTracks() { }
    public void SetupPose() { }

    /// <summary>Seconds into the current animation of a track.</summary>
    public float GetTime(int track = 0) => 0;
    public void SetTime(int track, float seconds) { }

    /// <summary>Length of an animation in seconds; 0 when the figure does not know it.</summary>
    public float Length(string animation) => 0;

    /// <summary>Shows another picture of the skin in a slot; "" empties it.</summary>
    public void SetAttachment(string slot, string attachment) { }

    /// <summary>Moves a bone (such as "aim") to a place in the figure's own units.</summary>
    public void SetBone(string bone, Vector2 place) { }

    /// <summary>Where a bone is in the scene: muzzles, hands.</summary>
    public Vector2 BonePlace(string bone) => Vector2.Zero;

    public void Advance(float gameSeconds) { }
    public override void Draw(DrawList list) { }
}
