/*
 * Plays one box of an opening from its fall to the lifted item, purely for show, since the item is
 * already the player's. The counter puts the box at its starting height and then calls box_set or
 * drone_set, which read class and picture from the record and pass them to start. That restarts
 * the object and runs the main routine, with the squash as a second routine beside the shaking.
 */
namespace Game;

/// <summary>
/// A box of an opening: it falls, lands softly, shakes, springs open and lifts out what it held. The two best classes
/// glitter on their way down and ring before they land, so that the player knows early.
/// </summary>
public sealed class shop_box_script : SceneScript
{
    /// <summary>
    /// Classes 4 and 5 get the sparkle, the early sound and the glow; class 5 alone gets the alarm
    /// as well.
    /// </summary>
    const int first_rare = 4, best = 5;
    const float hidden_y = 10, lifted_y = 25;
    const float squash = 0.16f;                              // of its height, at the moment it lands

    // ---- set by the layout

    public Element place = null!, box_place = null!;
    public Image box = null!, shadow = null!, glow = null!, item_frame = null!, item_picture = null!;
    public Particles sparkle_ParticleSystem = null!, dust_ParticleSystem = null!, open_ParticleSystem = null!, rare_ParticleSystem = null!;

    /// <summary>
    /// Must be set before the routine starts, which reads it, partly through is_rare, at several
    /// later moments.
    /// </summary>
    int class_int;
    bool is_rare => class_int >= first_rare;

    public void hide() => Object.Active = false;

    public void box_set(float landing_y, string item_string)
    {
        item_look look = item_look.of(item_string);
        start(landing_y, look.item_class, look.picture, pictures.box_sprite, pictures.box_open_sprite);
    }

    public void drone_set(float landing_y, string drone_item_string)
    {
        item_look look = drone_facts.look_of(drone_item_string);
        start(landing_y, look.item_class, look.picture, pictures.drone_box_sprite_script, pictures.drone_box_open_sprite_script);
    }

    void start(float landing_y, int item_class, Picture? item, sprite_script closed, sprite_script open)
    {
        // Switching off before switching on again matters when boxes are bought in a row: an older
        // routine would otherwise move the same parts.
        hide();                                              // ends what still runs on it
        Object.Active = true;
        class_int = item_class;
        item_frame.Picture = pictures.item_frame_sprite_script.sprite_img[item_class];
        item_picture.Picture = item;
        StartRoutine(box_down_corou(landing_y, closed.sprite_img[item_class], open.sprite_img[item_class]));
    }

    IEnumerator<Wait> box_down_corou(float landing_y, Picture closed, Picture open)
    {
        // The parts may still show the end of an earlier opening, so they are put out and the item
        // frame goes back to its low place first.
        item_frame.Object.Active = glow.Object.Active = shadow.Object.Active = box_place.Object.Active = false;
        item_frame.Place = new(0, hidden_y);
        // Each box draws its own speed, so boxes that start together do not land in step.
        int speed = Rng.LooksRange(10, 20);
        box.Picture = closed;
        yield return wait_03;

        box_place.Object.Active = true;
        if (is_rare)
        {
            sounds.gem_play();
            sparkle_ParticleSystem.Play();
        }
        // The easing slows down as it nears the target, so the loop stops within 1 of it. A box
        // falling from 200 to 40 counts as landed at 41 or below.
        while (place.PlaceY > landing_y + 1)
        {
            place.PlaceY = Ease.Toward(place.PlaceY, landing_y, speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        shadow.Object.Active = true;
        dust_ParticleSystem.Play();
        StartRoutine(squash_corou());
        yield return wait_03;

        sounds.box_open_play();
        // The steps add up to 0, so after the shake the box stands where it landed: 2 left, 2
        // right, 2 left, then back.
        foreach (int step in (int[])[-2, 4, -4, 2])
        {
            place.PlaceX += step;
            yield return wait_0033;
        }

        box.Picture = open;
        sparkle_ParticleSystem.Stop();
        item_frame.Object.Active = true;
        glow.Object.Active = is_rare;
        (is_rare ? rare_ParticleSystem : open_ParticleSystem).Play();
        if (class_int == best) sounds.alarm_play();
        // Ends just short of the goal for the same reason as the fall: the frame rises from 10
        // towards 25 and stops once it reaches 24.
        while (item_frame.PlaceY < lifted_y - 1)
        {
            item_frame.Place = Ease.Toward(item_frame.Place, new Vector2(0, lifted_y), 5 * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>It gives way when it lands, and comes back.</summary>
    IEnumerator<Wait> squash_corou()
    {
        // Starts at 1.16 wide and 0.84 high and eases back. It scales box_place while the shake
        // moves place, so the two do not disturb each other.
        for (float pressed = squash; pressed > 0.005f; pressed = Ease.Toward(pressed, 0, 14 * Time.Delta))
        {
            box_place.Object.Scale = new(1 + pressed, 1 - pressed, 1);
            yield return Wait.NextFrame;
        }
        // The loop leaves a rest of up to 0.005, which this removes so that the next landing
        // starts from the true size.
        box_place.Object.Scale = Vector3.One;
    }
}
