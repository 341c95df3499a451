namespace Game;

/// <summary>How far it is to the end of the worms, which comes toward the squad: a flag nears the leader's face.</summary>
public sealed class swarm_show : screen_script
{
    const float width = 330, flag_x = 20;

    SceneObject place = null!;
    Image left = null!, flag = null!, face = null!;
    float whole;                                             // the way that the end had to come

    static SceneObject end => game.bg_obj_bg_manager.clear_col_obj;

    public override void lay_out(Canvas canvas)
    {
        Element strip = canvas.Group("swarm", 10, -96, width, 60, Anchor.Top);
        place = hidden(strip);
        left = strip.Bar("left", "red", 0, 0, width + 20, 20);
        face = strip.Image("leader", "icons/faces/01", -width / 2 - 12, 4, 46, 46);
        flag = strip.Image("flag", "stages/finish/flag", width / 2, 8, 34, 48);
        flag.KeepsShape = true;
    }

    public override void Frame()
    {
        place.Active = end.Active && game_state == states.battle && !ui_script.battle_clear_bool;
        if (!end.Active) whole = 1;
        if (!place.Active) return;

        whole = MathF.Max(whole, distance);
        face.Picture = pictures.small_face_sprite_script.sprite_img[leader.my_face_num];
        left.Fill = Math.Clamp(distance / whole, 0, 1);
        flag.PlaceX = (left.Fill - 0.5f) * width + flag_x;
    }

    static float distance => end.X - game.man_1_obj.X;
}
