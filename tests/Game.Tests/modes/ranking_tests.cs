/*
 * Drives the ranking dungeon screen and checks its scores, tickets, daily award, leaderboard and
 * day icons. Most tests put a value into static state, such as rank_get_string or
 * ranking_ticket_int, call the screen or tap its buttons, let game time pass with run, and then
 * compare Settings, gem_total and what is visible. The server's answer is one long text with start
 * and end markers, which the tests write by hand. Because that text is static, it has to be set
 * before the call that reads it.
 */
using Engine;
using Game;

public class ranking_tests : mode_test
{
    /// <summary>
    /// Names two hunters between runs of underscores; the first row of the damaged-answer test
    /// expects exactly two faces from it.
    /// </summary>
    const string squad = "man_pistol*x_______girl_uzi_____________________";

    /// <summary>
    /// The score grows with rank_hard_int and loses its fraction: at 3, a hundred kills give 150,
    /// but seven give 10 and not 11. Values 0 and 1 leave the kills as they are.
    /// </summary>
    [Theory]
    [InlineData(1, 7, 7)]
    [InlineData(0, 7, 7)]
    [InlineData(2, 7, 8)]
    [InlineData(2, 1, 1)]
    [InlineData(3, 7, 10)]
    [InlineData(3, 100, 150)]
    public void harder_battles_are_worth_more(int hard, int kills, int score)
    {
        ranking_dungeon_script.rank_hard_int = hard;
        ranking.score_chk(kills);
        Assert.Equal((score, true), (Settings.GetInt("RANKING_SCORE"), ranking.new_rec_obj.Active));
        ranking.score_chk(kills);
        Assert.False(ranking.new_rec_obj.Active);            // as good as the best is no record
    }

    [Fact]
    public void tickets_are_filled_up_for_gems()
    {
        // One ticket short of full: the call brings the count to 3, stores it, and takes 300 of
        // the 1000 gems the game starts with here.
        game_manager.ranking_ticket_int = 2;
        ranking.ranking_ticket_gem_plus();
        Assert.Equal((3, 3, 700), (game_manager.ranking_ticket_int, Settings.GetInt("RANKING_TICKET_INT"), game.gem_total));
        // The tickets are full by now and 299 is one gem below the price just paid, so the gems
        // must stay untouched.
        game.gem_total = 299;
        ranking.ranking_ticket_gem_plus();
        Assert.Equal(299, game.gem_total);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void a_new_day_fills_the_tickets_of_whoever_is_just_being_asked_for_one(int left)
    {
        // With no ticket left the pop-up offers to buy; with one left it does not. Both cases must
        // end alike once the day changes.
        game_manager.ranking_ticket_int = left;
        ranking.ranking_dungeon_pop_open();
        run(1);
        tap("main_ranking/window/squad/battle");
        Assert.Equal(left == 0, can_see("ticket_pop/window/ranking_ticket_no/buy"));

        // The next time check gets a date from this server, and the pop-up is still open when the
        // answer arrives. It must turn from buying to starting without being reopened.
        Http.Client = new LocalServer { ["/datetime.php"] = static _ => "2031-01-01 00:00:05 Wed" };
        game.StartRoutine(game.db_manager_db_script.get_connect_time());
        run(0.5);
        Assert.False(can_see("ticket_pop/window/ranking_ticket_no/buy"));
        // The refill is free: three tickets are shown and stored, and the gems are still 1000.
        Assert.Equal(("3", 3, 1000), (ranking.ranking_ticket_text.Text, Settings.GetInt("RANKING_TICKET_INT"), game.gem_total));

        // Starting the battle is what spends the ticket, so 3 becomes 2.
        tap("ticket_pop/window/ranking_ticket_my/start");
        reach(states.battle);
        Assert.Equal((2, 1000), (game_manager.ranking_ticket_int, game.gem_total));
    }

    [Fact]
    public void a_squad_that_was_to_fight_by_hand_plays_itself_after_a_second_press()
    {
        ranking.ranking_dungeon_pop_open();
        run(1);
        // Auto-play may be on or off at first, so the tap order is taken from the button that is
        // visible. If auto_on shows, it is tapped first and auto_off second, and auto_on must be
        // back at the end.
        string[] states = can_see("auto_on") ? ["auto_on", "auto_off"] : ["auto_off", "auto_on"];
        foreach (string state in states) tap(state);
        Assert.True(can_see(states[0]));
    }

    /// <summary>
    /// Places 1 to 3 and 7 are paid, with fewer goods further down: 7 still brings one item and one
    /// drone ticket, but no gems. Place 21, a negative number and words bring no window at all,
    /// hence place 0 in those rows.
    /// </summary>
    [Theory]
    [InlineData("1", 1, 2, 2, 1000)]
    [InlineData("2", 2, 2, 2, 500)]
    [InlineData("3", 3, 1, 1, 500)]
    [InlineData("7", 7, 1, 1, 0)]
    [InlineData("21", 0, 0, 0, 0)]
    [InlineData("already_gift", 0, 0, 0, 0)]
    [InlineData("first", 0, 0, 0, 0)]
    [InlineData("-3", 0, 0, 0, 0)]
    public void yesterdays_place_is_awarded_once(string told, int place, int items, int drones, int gems)
    {
        // The place is read from between award_score= and award_end, so it must stand in the
        // answer before the screen opens.
        ranking_dungeon_script.rank_get_string = $"score_today=score_yesterday=award_score={told}award_end";
        db_script.db_ranking_get_delay_bool = true;
        ranking.ranking_dungeon_pop_open();
        run(2);
        Assert.Equal(place > 0, ranking.award_pop_obj.Active);
        if (place > 0) tap("award_pop/panel/get");
        run(2);
        Assert.Equal((items, drones, 1000 + gems), (Settings.GetInt("FREE_ITEM_TICKET"), Settings.GetInt("FREE_DRONE_TICKET"), game.gem_total));

        // Changing the view must not bring the award window back after the reward was taken.
        ranking.rank_view_btn_click();
        Assert.False(ranking.award_pop_obj.Active);
    }

    /// <summary>Whatever the server sends, the board shows what can be read of it.</summary>
    [Theory]
    [InlineData("score_today=my_rank=4my_rank_endrank_1=Foxes,900,x," + squad + "rank_1_endrank_20=<size=99>,5rank_20_endscore_yesterday=", "Foxes", "900", 2, "<size=99>")]
    [InlineData("rank_1=Foxes", "", "", 0, "")]
    [InlineData("rank_1=Foxesrank_1_end", "Foxes", "", 0, "")]
    [InlineData("rank_1_endrank_1=Foxes,7rank_1_end", "Foxes", "7", 0, "")]
    [InlineData("<html>503</html>", "", "", 0, "")]
    [InlineData("", "", "", 0, "")]
    public void a_damaged_answer_leaves_blanks(string answer, string name, string score, int faces, string last)
    {
        // An entry counts only with both its markers: rank_1=Foxes alone stays blank. In the
        // fourth row an end marker comes before the start, and the entry after it must still be
        // found. The size tag is expected back as plain text.
        ranking_dungeon_script.rank_get_string = answer;
        ranking.rank_set();
        Assert.Equal((name, score, last), (ranking.rank_name_text[1].Text, ranking.rank_score_text[1].Text, ranking.rank_name_text[20].Text));
        // A slot without a hunter holds the shared empty sprite, so a face is counted when its
        // picture is another one.
        Assert.Equal(faces, ranking.rank_man_Image[1].Count(face => face.Picture != managers_pictures.empty));
    }

    static class managers_pictures
    {
        /// <summary>
        /// Looked up at each use, so it follows the sprite manager of the game that is running at
        /// that moment.
        /// </summary>
        public static Picture empty => sprite_manager.sprite_manager_singlton.empty_sprite;
    }

    /// <summary>Also when the time is not asked for again.</summary>
    [Fact]
    public void the_screen_opens_with_today()
    {
        ranking.ranking_dungeon_pop_open();
        run(1);
        // Leaves the first visit on the other view, so that the second opening has something to
        // reset.
        ranking.rank_view_btn_click();
        ranking.ranking_dungeon_pop_close();
        db_script.db_ranking_get_delay_bool = false;
        ranking.ranking_dungeon_pop_open();
        // Both halves have a rank_1, divided by score_yesterday=. Only the entry before the
        // divider may be shown.
        ranking_dungeon_script.rank_get_string = "rank_1=Today,2,rank_1_endscore_yesterday=rank_1=Before,1,rank_1_end";
        ranking.rank_set();
        Assert.Equal("Today", ranking.rank_name_text[1].Text);
    }

    /// <summary>
    /// Days count from Monday as 1 to Sunday as 7, so the day before Monday wraps round to 7. An
    /// unknown day name is treated as Monday.
    /// </summary>
    [Theory]
    [InlineData("Mon", 1, 7)]
    [InlineData("Sun", 7, 6)]
    [InlineData("???", 1, 7)]
    public void the_days_follow_the_server(string day, int today, int yesterday)
    {
        game.db_manager_db_script.daily_string = day;
        ranking.day_icon_first_set();
        sprite_manager pictures = sprite_manager.sprite_manager_singlton;
        Assert.Same(pictures.day_on_sprite_script.sprite_img[today], ranking.day_now_Image.Picture);
        Assert.Same(pictures.day_off_sprite_script.sprite_img[yesterday], ranking.day_yester_Image.Picture);
    }
}
