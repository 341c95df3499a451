/*
 * Turns hits on a crate into item drops, then opens the crate and fades it out. box_first_set has
 * to run first, as it sets the loot, the random number of drops and the collider. ContactEnter
 * turns a contact into a weight, box_hit spends it drop by drop, and box_open starts the routine
 * that hides the object at last.
 */
namespace Game;

/// <summary>A crate that spills gold or iron at every hit and breaks open at last.</summary>
public sealed class box_hit_script : SceneScript
{
    const int gold_picture = 11, iron_picture = 12;
    const int heavy_weight = 3;

    public Sprite box_SpriteRenderer = null!;                // set by the scene
    public Collider this_BoxCollider2D = null!;

    public string my_box_string = "";
    public int box_hit_int, drop_max_int;

    int picture => my_box_string == "gold" ? gold_picture : iron_picture;

    /// <param name="box_string">"gold" or "iron".</param>
    public void box_first_set(string box_string)
    {
        my_box_string = box_string;
        this_BoxCollider2D.Enabled = true;
        box_hit_int = 0;
        drop_max_int = box_string == "gold" ? Rng.Range(5, 10) : Rng.Range(3, 7);
        box_SpriteRenderer.Picture = pictures.box_sprite.sprite_img[picture];
        box_SpriteRenderer.Color = Color.White;
    }

    public override void ContactEnter(Collider other)
    {
        // The three tests are independent, so one contact can count under more than one of them.
        if (other.Object.Layer == attack_layers.shot) box_hit(1);
        if (attack_names.is_area_attack(other.Object)) box_hit(1);
        if (other.Object.Layer == attack_layers.heavy_shot) box_hit(heavy_weight);
    }

    /// <summary>A heavy hit counts as several, as long as there is something left to spill.</summary>
    public void box_hit(int weight)
    {
        flashes.bullet_flash_effect_start(Object.Position, Object);
        // With drop_max_int at 5 and four hits taken, a heavy hit of 3 drops one item and opens
        // the crate; the remaining weight of 2 is lost.
        for (; weight > 0 && box_hit_int < drop_max_int; weight--)
        {
            items.item_drop(my_box_string, Object.X, Object.Y, Object.Z);
            if (++box_hit_int == drop_max_int) box_open();
        }
    }

    public void box_open()
    {
        sounds.box_open_play();
        // With the collider off, the fading crate takes no more contacts.
        this_BoxCollider2D.Enabled = false;
        box_SpriteRenderer.Picture = pictures.box_open_sprite.sprite_img[picture];
        StartRoutine(fade_corou());
    }

    IEnumerator<Wait> fade_corou()
    {
        yield return wait_1;
        for (float alpha = 0.95f; alpha > 0; alpha -= 0.05f)
        {
            yield return wait_005;
            box_SpriteRenderer.Color = Color.White.WithAlpha(alpha);
        }
        Object.Active = false;
        box_SpriteRenderer.Color = Color.White;
    }
}
