/*
 * Draws four marks, a dot and a hit sign at the pointer while the mouse aims in a running battle,
 * and decides whether the system's arrow shows. lay_out builds the pieces and must run before
 * Frame. Frame settles who aims, then moves the marks by what has_shot reports; hit only starts a
 * static timer that Frame runs down.
 */
namespace Game;

/// <summary>Takes the mouse arrow's place in a fight: jumps apart with the leader's shots and tells when one of them hits.</summary>
public sealed class crosshair : SceneScript
{
    const int marks = 4;
    const float apart = 25, kick = 13, kick_fades = 11, hit_seconds = 0.16f, hit_growth = 0.35f, stays = 1;

    static readonly Vector2[] ways = [Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX];

    static float hit_left;

    Element place = null!;
    Image hit_mark = null!;
    readonly Image[] mark = new Image[marks];
    float spread, shot_time;
    bool mouse_aims;                                         // it was used after anything else that aims

    public static void hit() => hit_left = hit_seconds;

    public void lay_out(Canvas canvas)
    {
        place = canvas.Group("crosshair");
        for (int i = 0; i < marks; i++)
        {
            mark[i] = place.Image($"mark_{i}", "ui/aim/mark");
            mark[i].Object.Rotation = -90 * i;
        }
        place.Image("dot", "ui/aim/dot");
        hit_mark = place.Image("hit", "ui/aim/hit");
        screen_pieces.hidden(place);
    }

    public override void Frame()
    {
        bool is_put_aside = Input.IsHeld(Key.F) || Input.UsesPad || Input.UsesTouch, others_aim = is_put_aside || player_control_script.auto_int == 1;
        // Any movement gives the aim to the mouse. It loses it only when something else aims and
        // the pointer has rested for longer than stays.
        mouse_aims = Input.PointerRest == 0 || mouse_aims && !(others_aim && Input.PointerRest > stays);
        bool fights = game_state == states.battle && !ui_script.battle_clear_bool && game.control_ui.Active && Time.Delta > 0;
        bool aims = fights && mouse_aims && !is_put_aside && Input.PointerOver == null;
        Input.ShowsPointer = !aims && !(fights && Input.LeavesMouse);
        place.Object.Active = aims;
        if (!aims) return;

        place.Place = Input.Pointer;
        // A shot throws the marks from 25 out to 38, and they ease back to 25.
        if (has_shot()) spread = kick;
        spread = Ease.Toward(spread, 0, kick_fades * Time.Delta);
        for (int i = 0; i < marks; i++) mark[i].Place = ways[i] * (apart + spread);

        hit_left -= Time.Delta;
        hit_mark.Object.Active = hit_left > 0;
        // Shrinks from 1.35 at the moment of the hit to 1 as the time runs out.
        hit_mark.Object.Scale = new(1 + hit_growth * hit_left / hit_seconds);
    }

    /// <summary>The gesture of a shot has begun anew.</summary>
    bool has_shot()
    {
        Skeleton shooter = player_control_script.driving_bool ? skins.car_SkeletonAnimation : leader.my_SkeletonAnimation;
        float before = shot_time;
        // A time lower than in the last call means a new start, as from 0.3 to 0.02. Infinity
        // stands for no shot, so the first one after a pause counts too.
        shot_time = shooter.Current(2) == "shoot" ? shooter.GetTime(2) : float.PositiveInfinity;
        return shot_time < before;
    }
}
