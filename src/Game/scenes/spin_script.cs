namespace Game;

/// <summary>Turns a waiting mark, also while the game stands still.</summary>
sealed class spin_script : SceneScript
{
    const float degrees_a_second = 220;

    public override void Frame() => Object.Rotation -= degrees_a_second * Time.RealDelta;
}
