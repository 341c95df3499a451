/*
 * Builds what synergies place on the street and the stands for choosing a reward after a battle.
 * supplies_layout fills the fields of supply_script with a healing ground, a protecting circle,
 * beams and a circle blast; choice_boxes_layout fills box_select_manager with its stands, the exit
 * and the button for new boxes. Colliders that have to be switched apart from their pictures are
 * kept in fields of their own or on hidden children. Both managers must already sit on an object,
 * since everything is hung beneath it, and the stands array must be allocated.
 */
using static Game.attack_names;

namespace Game;

public static partial class main_scene
{
    /// <summary>What synergies put on the street. The rules scale these objects by hundreds: sizes here are shares of that.</summary>
    static void supplies_layout(supply_script supplies)
    {
        SceneObject place = supplies.Object;

        // As wide as a car, and half as high: the street is seen from the side.
        const float heal_width = 1.7f, heal_height = 1.05f;
        supplies.heal_ground_obj = new("heal_ground", place);
        sprite(supplies.heal_ground_obj, "picture", "effects/synergy/heal_ground", 0, 0, heal_width, heal_height);
        particles(supplies.heal_ground_obj, "synergy_heal_ground", 0, 0).PlaysWhenShown = true;
        // The collider is 1.7 wide but only three quarters of the picture's height, about 0.79 of
        // 1.05. At a scale of 200 that is 340 by roughly 158.
        supplies.heal_ground_col = Collider.Capsule(heal_width, heal_height * 0.75f);
        supplies.heal_ground_col.Enabled = false;
        // The same collider instance goes on the object and stays in the field, so enabling it
        // through supplies takes effect here. The bare name is the object's name, not the
        // collider.
        collider(supplies.heal_ground_obj, heal_ground_col, attack_layers.stage, supplies.heal_ground_col);

        const float protect_width = 2;
        supplies.protect_circle_obj = new("protect_circle", place);
        sprite(supplies.protect_circle_obj, "picture", "effects/synergy/protect", 0, 0, protect_width, protect_width);
        // The area is a hidden child, so the circle's picture can be seen while the area is off. A
        // width of 2 gives a capsule 2 wide and about 1.33 high.
        supplies.protect_circle_col_obj = hidden(collider(supplies.protect_circle_obj, protect_col, area, ground_ellipse(protect_width)));
        supplies.protect_circle_col_obj.Add(new Sprite("effects/synergy/protect_on") { Size = new(protect_width) });
        supplies.protect_circle_col_obj.Order = 1;

        // The first three beams bear the same object name, so only the fields tell them apart.
        // Each is an object of its own, so several can be out at once.
        supplies.shock_beam_obj = beam(shock_beam);
        supplies.shock_beam_obj_sp_2 = beam(shock_beam);
        supplies.shock_beam_obj_sp_3 = beam(shock_beam);
        supplies.shock_beam_obj_drone = beam(shock_beam_drone);
        supplies.shock_beam_obj_drone_2 = beam(shock_beam_drone_101);

        supplies.robot_circle_skill_obj = hidden(new SceneObject("robot_circle_skill", place));
        supplies.robot_circle_skill_ParticleSystem = particles(supplies.robot_circle_skill_obj, "synergy_circle_blast", 0, 0);
        // Hidden separately from its parent, so the blast can be seen before or after it touches
        // anything. Showing the parent alone does not bring the collider into play.
        supplies.robot_circle_skill_col_obj = hidden(collider(supplies.robot_circle_skill_obj, ice_circle_col, area, ground_circle(760)));

        // The protect circle is stretched to three by two; its collider has to become round before that.
        static Collider ground_ellipse(float width) => Collider.Capsule(width, width * 2 / 3);

        shock_beam_script beam(string name)
        {
            const float length = 3.2f, thickness = 0.32f, mouth = 0.14f;
            // The box is moved by half its length and so runs from 0 to 3.2: the object's origin
            // is where the ray starts, and turning the object swings the ray about that point. It
            // is half as thick as the picture, 0.16 against 0.32, so the outer glow does not
            // touch.
            SceneObject ray = hidden(collider(place, name, area, Collider.Box(length, thickness / 2, new Vector2(length / 2, 0))));
            sprite(ray, "ray", "effects/synergy/beam", mouth, 0, length, thickness);
            particles(ray, "synergy_beam", mouth, 0).PlaysWhenShown = true;
            return ray.Add<shock_beam_script>();
        }
    }

    // ---- the boxes after a battle

    static void choice_boxes_layout(box_select_manager manager)
    {
        SceneObject place = manager.box_obj = new("choice_boxes", manager.Object);
        manager.box_show_ParticleSystem = particles(place, "choice_boxes", 0, 0);
        // Stands count from 1 and slot 0 stays empty; loops over the array have to start at 1 as
        // well.
        for (int i = 1; i < manager.stands.Length; i++) manager.stands[i] = choice_stand(place, $"select_box_{i}");

        // Built here and not through exit(), which does not hand out its collider; the manager
        // keeps this one to switch it.
        manager.exit_obj_BoxCollider2D = Collider.Box(120, street_height, new(0, street_middle));
        manager.exit_obj = collider(place, "exit", attack_layers.stage, manager.exit_obj_BoxCollider2D);
        sprite(manager.exit_obj, "sign", "stages/set/exit");

        SceneObject again = manager.box_re_btn_stage = collider(place, "re_supp", attack_layers.stage, Collider.Box(130, 70, new(0, 20)));
        again.Tag = "item_box";
        again.Position = new(450, -170, -170);               // between two boxes, beside the button that opens them
        shadow(again, 120, 36);
        sprite(again, "sign", "icons/reward/again", 0, 40);
    }

    static choice_stand choice_stand(SceneObject parent, string name)
    {
        const float in_front = -2000;                        // the light is seen over whoever stands before it
        // It reaches from 75 below the stand to 565 above it, and 120 to either side.
        Collider shape = Collider.Box(box_reach, 640, new(0, 245));          // also for a leader who stands behind the panel
        SceneObject body = collider(parent, name, attack_layers.stage, shape);
        body.Tag = "item_box";
        shadow(body, 130, 38);
        var stand = body.Add<choice_stand>();
        stand.BoxCollider2D = shape;
        stand.box_SpriteRenderer = sprite(body, "box", "icons/reward/supply", 0, 34, 112, 88);

        // Panel, effect and cost hang on this object and so inherit its depth; anything put on the
        // body instead would be covered by people in front.
        Element light = new SceneObject("light", body) { Position = new(0, 0, in_front) }.Add<Element>();
        // The type's name is written in full because the method choice_stand hides it here.
        stand.panel = choice_panel.put(light, 0, Game.choice_stand.panel_y);
        stand.taken_ParticleSystem = particles(light.Object, "choice_bought", 0, 180);
        Sprite tag = sprite(light.Object, "cost", "ui/panel/slot", 0, 22, 92, 48);
        // The slot is the parent of the point and the digit, so hiding cost_obj takes the whole
        // price away.
        stand.cost_obj = tag.Object;
        sprite(tag.Object, "point", "icons/currency/point", -21, 0, 40, 40).Object.Order = 1;
        stand.cost_SpriteRenderer = sprite(tag.Object, "digit", "icons/digit/1", 20, 0);
        stand.cost_SpriteRenderer.Object.Scale = new(0.85f);
        stand.cost_SpriteRenderer.Object.Order = 1;
        return stand;
    }
}
