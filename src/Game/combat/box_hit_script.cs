using Engine;

namespace Game;

/// <summary>A crate that spills gold or iron at every hit and breaks open at last.</summary>
public sealed class box_hit_script : SceneScript
{
    public string my_box_string = "";
    public int box_hit_int, drop_max_int;

    /// <param name="box_string">"gold" or "iron".</param>
    public void box_first_set(string box_string) { }
    public void box_hit(int weight) { }
    public void box_open() { }
}
