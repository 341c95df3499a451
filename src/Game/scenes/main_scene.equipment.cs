/*
 * Prepares the loot that lies on the battlefield and the text shown over the leader.
 * equipment_layout looks up the item manager under the root, so that manager must have been made
 * before; it then fills its fields with an item, a name label, a pickup effect and a sprite
 * holder. pickup builds the item itself, whose parts are sized to cancel the large scale that the
 * item gets later.
 */
namespace Game;

/// <summary>What lies on the battlefield to be picked up, and what the leader says about a full bag.</summary>
public static partial class main_scene
{
    static void equipment_layout(SceneObject root, game_manager game)
    {
        item_manager items = find<item_manager>(root);
        items.item_SpriteRenderer = hidden_sprite(items.Object, "item_picture");
        items.item_get_effects = new(items.Object, "pickup", 8);
        items.empty_obj = hidden(new SceneObject("no_name", items.Object));
        items.item_obj = pickup(items.Object);
        // The names hang on an object of their own at the root, so the scale of an item does not
        // blow them up.
        items.item_text_set_canvas = new("item_names", root);
        items.item_text_obj = hidden(new SceneObject("item_name", items.item_text_set_canvas));
        scene_label(items.item_text_obj, "item_text", 21).IsOnTop = true;

        inven_script bag = game.inven_manager_inven_script;
        bag.player_text_obj = hidden(new SceneObject("player_text", root) { Order = 101 });
        bag.player_text = scene_label(bag.player_text_obj, "text", 28);
        bag.player_text.IsOnTop = true;
    }

    /// <summary>Its scale is a number of the rules, in the hundreds; what hangs on it is as much smaller.</summary>
    static SceneObject pickup(SceneObject parent)
    {
        const float unit = item_script.picture_scale;
        SceneObject place = hidden(new SceneObject("item", parent) { Layer = attack_layers.pickup });
        item_script pickup = place.Add<item_script>();
        // In plain units the radius is 50: once the object has a scale of 1 / unit, the factor
        // unit drops out again.
        pickup.this_CircleCollider2D = place.Add(Collider.Circle(50 * unit));

        pickup.shadow_SpriteRenderer = sprite(place, "shadow", "effects/basic/shadow", 0, 0, 84 * unit, 30 * unit, Color.Black.WithAlpha(0.8f));
        pickup.shadow_SpriteRenderer.Object.Order = -2;
        pickup.shine_SpriteRenderer = sprite(place, "shine", "icons/currency/shine_orange", 0, 40 * unit, 230 * unit, 230 * unit);
        pickup.shine_SpriteRenderer.Object.Order = -1;
        pickup.shine_SpriteRenderer.Object.Active = false;
        // Hangs on the shine, so that one switch shows both; PlaysWhenShown then starts the glow
        // together with the picture.
        pickup.shine_ParticleSystem = particles(pickup.shine_SpriteRenderer.Object, "loot_glow", 0, 0);
        pickup.shine_ParticleSystem.PlaysWhenShown = true;
        pickup.shine_ParticleSystem.Object.Order = -1;

        // The object stands where the thing touches the ground.
        pickup.look_obj = new("look", place) { Scale = new(unit, unit, 1) };
        // The look object already carries the factor unit, so the numbers from here on are plain
        // ones.
        pickup.this_SpriteRenderer = sprite(pickup.look_obj, "picture", "icons/currency/gold", 0, 40);
        pickup.glint_SpriteRenderer = sprite(pickup.look_obj, "glint", "effects/bits/twinkle", 20, 62, 64, 64, Color.Hex("#fff6c8"));
        pickup.glint_SpriteRenderer.Additive = true;
        pickup.glint_SpriteRenderer.Object.Order = 1;
        return place;
    }

    static Sprite hidden_sprite(SceneObject parent, string name)
    {
        Sprite holder = new SceneObject(name, parent).Add(new Sprite());
        // Switches off the drawing and not the object, so the sprite stays reachable as a holder
        // for a picture.
        holder.Enabled = false;
        return holder;
    }
}
