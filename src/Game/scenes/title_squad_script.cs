namespace Game;

/// <summary>Keeps the hunters of the title on their places in the animated picture, its bones hero_1, hero_2 ...</summary>
public sealed class title_squad_script : SceneScript
{
    public Skeleton picture = null!;
    public Skeleton[] hunters = [];

    public override void Frame()
    {
        for (int i = 0; i < hunters.Length; i++)
            hunters[i].Object.WorldPosition = new Vector3(picture.BonePlace($"hero_{i + 1}"), 0);
    }
}
