namespace Game;

/// <summary>Some copies of one particle effect.</summary>
public sealed class effect_pool
{
    readonly Particles[] effects;
    int turn;

    public effect_pool(SceneObject place, string effect, int count)
    {
        effects = new Particles[count];
        for (int i = 0; i < count; i++) effects[i] = new SceneObject(effect, place).Add(new Particles(effect));
    }

    public Particles this[int index] => effects[index];
    public int playing => effects.Count(static effect => effect.IsPlaying);

    /// <summary>The next in turn, even if it still plays.</summary>
    public void play_next(Vector3 position, float size = 1)
    {
        turn = (turn + 1) % effects.Length;
        play(turn, position, size);
    }

    /// <summary>The first that is free; nothing when all are playing.</summary>
    public void play_free(Vector3 position, float size = 1)
    {
        int free = Array.FindIndex(effects, static effect => !effect.IsPlaying);
        if (free >= 0) play(free, position, size);
    }

    public void play(int index, Vector3 position, float size = 1)
    {
        effects[index].Object.Scale = new(size);
        effects[index].Object.Position = position;
        effects[index].Play();
    }
}
