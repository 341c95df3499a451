namespace Game;

/// <summary>Dash and skills: around the thumb of those who drag the shot stick, else in a short row in the corner, out of the fight.</summary>
public sealed class battle_buttons : SceneScript
{
    const float rate = 9, row_size = 0.84f, row_step = 94;

    static readonly Vector2 ring = new(-190, 150), row_end = new(-58, 66);

    public Button dash = null!;                              // set by the scene
    Vector2 dash_place;

    public override void FirstFrame() => dash_place = dash.Place;

    public override void Frame()
    {
        bool in_ring = control.variableJoystick_shot.IsOnScreen;
        float share = game_state == states.battle ? rate * Time.Delta : 1;       // before the fight everything is in its place
        Vector2 next = row_end;
        skill_button[] skills = game.skill_manager_skill_manager.skill;
        for (int slot = skills.Length - 1; slot > 0; slot--)
            if (skills[slot].obj.Active) put(skills[slot].place, in_ring ? skills[slot].ring_place : next - ring);
        put(dash, in_ring ? dash_place : next);

        void put(Element button, Vector2 place)
        {
            button.Place = Ease.Toward(button.Place, place, share);
            button.Object.Scale = new(Ease.Toward(button.Object.Scale.X, in_ring ? 1 : row_size, share));
            next.X -= row_step;
        }
    }
}
