/*
 * Shows the daily ranking and pays the award for yesterday's place. Opening the screen runs
 * board_ask, which either redraws from rank_get_string or asks the server again; rank_set parses
 * that string and fills the labels and faces of the day chosen by shows_yesterday. An award found
 * in the answer opens a pop, whose button appears once the panel has slid in. Pressing it pays,
 * reports to the server and slides the panel out. The widgets are built by lay_out, which has to
 * run first.
 */
namespace Game;

/// <summary>The board of today or yesterday, and the award for yesterday's place.</summary>
public sealed partial class ranking_dungeon_script
{
    const int faces = 3, last_awarded = ranking_day.rows;
    const float award_below = -600, award_away = -700, award_speed = 2000;

    /// <summary>The server's last answer.</summary>
    public static string rank_get_string = "";

    // set by the layout
    public ScrollView board = null!;
    /// <summary>
    /// Indexed by place, so index 0 stays unused and the length is one more than the rows.
    /// </summary>
    public readonly Label[] rank_name_text = new Label[ranking_day.rows + 1], rank_score_text = new Label[ranking_day.rows + 1];
    public readonly Image[][] rank_man_Image = new Image[faces + 1][];       // the squads of places 1 to 3
    public Image day_now_Image = null!, day_yester_Image = null!;
    public SceneObject award_pop_obj = null!, award_pop_get_btn = null!;
    public Element award_panel = null!;
    public Label award_pop_my_rank_text = null!, award_item_text = null!, award_drone_text = null!, award_gem_text = null!;
    public Image award_cup_Image = null!;
    public Particles award_ParticleSystem = null!, award_get_ParticleSystem = null!;

    static readonly string[] weekdays = ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"];
    /// <summary>
    /// Days count from Monday as 1, matching the index of the day pictures. award_rank_int keeps
    /// the place from the opening of the pop until its button is pressed.
    /// </summary>
    int day_now_img_int = 1, award_rank_int;
    bool shows_yesterday;

    /// <summary>
    /// Monday's 1 wraps round to Sunday's 7; any other day is one less, so 3 gives 2.
    /// </summary>
    int day_yester_img_int => day_now_img_int == 1 ? weekdays.Length : day_now_img_int - 1;

    /// <summary>Asks for the board at most once a minute; in between the last answer is good enough.</summary>
    void board_ask()
    {
        db_script db = game.db_manager_db_script;
        day_icon_first_set();
        if (db_script.db_ranking_get_delay_bool)
        {
            rank_set();
            return;
        }
        db.get_time();
        db.db_ranking_get();
    }

    // ---- the days

    /// <summary>The server has told its day: the board begins with it.</summary>
    public void day_icon_first_set()
    {
        // "Wed" is found at index 2 and becomes 3. A day that is not in the list gives 0, and the
        // number known before stays.
        int day = Array.IndexOf(weekdays, game.db_manager_db_script.daily_string) + 1;
        if (day > 0) day_now_img_int = day;
        day_show(yesterday: false);
    }

    public void rank_view_btn_click()
    {
        // The flip has to come before rank_set, which reads shows_yesterday to choose the day it
        // draws.
        day_show(!shows_yesterday);
        rank_set();
        if (shows_yesterday) my_score_text.Text = $"<color='#555555'><size=17>MY SCORE </size>{ranking_reply.parse(rank_get_string).yesterday.my_yesterday_score}</color>";
        else my_score_text.Text = $"<size=17><color='#555555'>MY SCORE </color></size><color='#34D8FF'>{my_score}</color>";
    }

    void day_show(bool yesterday)
    {
        shows_yesterday = yesterday;
        day_now_Image.Picture = day_picture(day_now_img_int, lit: !yesterday);
        day_yester_Image.Picture = day_picture(day_yester_img_int, lit: yesterday);
        board.NormalizedPosition = new(0, 1);
    }

    static Picture day_picture(int day, bool lit) => (lit ? pictures.day_on_sprite_script : pictures.day_off_sprite_script).sprite_img[day];

    // ---- the board

    public void rank_set()
    {
        // Parsed before the mark is renamed below, so this reply still holds its award while the
        // next parse of the same string finds none.
        ranking_reply reply = ranking_reply.parse(rank_get_string);
        award_pop_obj.Active = false;
        if (reply.yesterday.award > 0) award_pop_open(reply.yesterday.award);
        rank_get_string = rank_get_string.Replace("award_score=", "award_get=");         // an answer awards only once

        ranking_day shown = shows_yesterday ? reply.yesterday : reply.today;
        texts.my_ranking_text_set(shown.my_rank ?? "no");
        for (int place = 1; place <= ranking_day.rows; place++)
        {
            // A place missing from the answer parses to blank fields, so names left from the other
            // day are wiped.
            ranking_row row = shown.row(place);
            rank_name_text[place].Text = row.name;
            rank_score_text[place].Text = row.score;
            if (place <= faces) faces_set(rank_man_Image[place], row.hunters);
        }
    }

    static void faces_set(Image[] images, string[] hunters)
    {
        for (int i = 0; i < images.Length; i++)
        {
            // The face number comes back through this shared field, so it is cleared to keep the
            // previous hunter's number from carrying over.
            skins.select_face_num = 0;
            skins.small_face_set(hunters[i]);
            images[i].Picture = hunters[i] == "" ? pictures.empty_sprite : pictures.small_face_sprite_script.sprite_img[skins.select_face_num];
        }
    }

    // ---- the award

    static (int boxes, int gems) award_of(int place) => place switch { 1 => (2, 1000), 2 => (2, 500), 3 => (1, 500), _ => (1, 0) };

    public void award_pop_open(int place)
    {
        // From place 21 on there is no award, and the pop stays hidden as rank_set left it.
        if (place > last_awarded) return;

        sounds.alarm_play();
        award_rank_int = place;
        (int boxes, int gems) = award_of(place);
        award_cup_Image.Color = place switch { 1 => color_yellow, 2 => color_white, 3 => color_orange, _ => color_sky };
        award_item_text.Text = award_drone_text.Text = $"x {boxes}";
        award_gem_text.Text = $"x {gems}";
        // The label's parent is the whole gem box, which disappears from place 4 on, where
        // award_of gives no gems.
        award_gem_text.Object.Parent!.Active = gems > 0;
        award_pop_my_rank_text.Text = place.ToString();
        award_pop_obj.Active = true;
        award_pop_get_btn.Active = false;
        StartRoutine(award_open_corou());
    }

    IEnumerator<Wait> award_open_corou()
    {
        award_panel.Place = new(0, award_below);
        award_ParticleSystem.Play();
        // Ends just short of zero instead of waiting for an exact hit; only then can the award be
        // taken.
        while (award_panel.PlaceY < -2)
        {
            award_panel.Place = Ease.Toward(award_panel.Place, Vector2.Zero, 5 * Time.Delta);
            yield return Wait.NextFrame;
        }
        award_pop_get_btn.Active = true;
    }

    IEnumerator<Wait> award_close_corou()
    {
        yield return wait_03;

        // Ends at -650, 50 before the target, when the pop is hidden as a whole.
        while (award_panel.PlaceY > award_away + 50)
        {
            award_panel.Place = Ease.Step(award_panel.Place, new Vector2(0, award_away), award_speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        award_pop_obj.Active = false;
    }

    public void award_get_click()
    {
        sounds.gem_play();
        award_get_ParticleSystem.Play();
        // Hidden before anything is paid, so that a second press cannot pay the same award again.
        award_pop_get_btn.Active = false;

        // Read before paying, because the server is told the old counts together with the new gem
        // total. Place 2 adds 2 item tickets, 2 drone tickets and 500 gems.
        int items_before = free_item_ticket, drones_before = free_drone_ticket, gems_before = game.gem_total;
        (int boxes, int gems) = award_of(award_rank_int);
        game.save_together(() =>
        {
            game.free_item_ticket_plus(boxes);
            game.free_drone_ticket_plus(boxes);
            if (gems > 0) game.gem_plus(gems);
        });
        db_script db = game.db_manager_db_script;
        StartRoutine(db.db_ranking_award_corou(award_rank_int, items_before, drones_before, gems_before, game.gem_total));
        StartRoutine(award_close_corou());
    }
}
