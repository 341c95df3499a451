namespace Game;

/// <summary>A beam of lightning that follows whoever fires it, trembles, thins out and is gone.</summary>
public sealed class shock_beam_script : SceneScript
{
    const float size = 400;
    const float thinnest = 30;
    const float stay = 0.3f, fade = 0.3f, mirror_wait = 0.1f;            // seconds

    /// <summary>A beam that is still out is fired anew.</summary>
    /// <param name="height">Where it leaves, above the position of the one who fires.</param>
    public void fire(float angle, SceneObject start_obj, float height)
    {
        var above = new Vector3(0, height, 0);
        Object.Scale = new(size);
        Object.Rotation = angle;
        Object.show_anew(start_obj.WorldPosition + above);
        StartRoutine(beam_corou(start_obj, above));
    }

    IEnumerator<Wait> beam_corou(SceneObject start_obj, Vector3 above)
    {
        float height = size, mirror_time = 0;
        for (float time = 0; time <= stay + fade; time += Time.Delta)
        {
            Object.Position = start_obj.WorldPosition + above;
            if (time > stay) height *= 1 - 5 * (time - stay);
            if (MathF.Abs(height) < thinnest) height = 0;
            if ((mirror_time += Time.Delta) >= mirror_wait)
            {
                mirror_time -= mirror_wait;
                height = -height;
            }
            Object.Scale = new(size, height, size);
            yield return Wait.NextFrame;
        }
        Object.Active = false;
    }
}
