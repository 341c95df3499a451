namespace Game;

/// <summary>Turns a waiting mark or a light, also while the game stands still.</summary>
sealed class spin_script : SceneScript
{
    public float degrees_a_second = 220;

    public override void Frame() => Object.Rotation -= degrees_a_second * Time.RealDelta;
}
