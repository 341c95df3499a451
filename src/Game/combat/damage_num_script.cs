using System.Numerics;
using Engine;

namespace Game;

/// <summary>One floating number.</summary>
public sealed class damage_num_script : SceneScript
{
    public Label damage_text = null!;

    public void first_set() { }
    public void damage_start(int damage, Vector3 position, float size_y, string damage_color_string) { }
    public void hide_obj() { }
}
