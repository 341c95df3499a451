/*
 * Listens to what the game plays. A recording device takes the place of the real one, and the
 * tests compare the clips it heard, in their order, with those expected: repeated sounds are
 * thinned out, and music follows the chosen cell. The last test looks at the volume instead,
 * because switching music off is heard there and not in the clips.
 */
using Engine;
using Game;

public class audio_tests : game_test
{
    /// <summary>
    /// Notes one-shot sounds and loops in the same list; stopping and volume changes leave no
    /// trace.
    /// </summary>
    sealed class Ear : ISoundDevice
    {
        public readonly List<string> heard = [];
        public void PlayOnce(AudioSource source, string clip, float volume) => heard.Add(clip);
        public void PlayLoop(AudioSource source, string clip) => heard.Add(clip);
        public void Stop(AudioSource source) { }
        public void SetVolume(AudioSource source, float volume) { }
    }

    readonly Ear ear = new();

    /// <summary>
    /// The base constructor has already run, so whatever it played is not in the list.
    /// </summary>
    public audio_tests() => Audio.Device = ear;

    [Fact]
    public void sounds_do_not_pile_up()
    {
        sound_bullet_manager weapons = sound_bullet_manager.sound_bullet_singleton;
        // Ten calls at the same moment may give only one sound.
        for (int i = 0; i < 10; i++) sound_manager.sound_singleton.score_up_play();
        weapons.shot_sound_play("man_pistol");
        weapons.shot_sound_play("man_firegun");              // the same gun to the ear
        weapons.shot_sound_play("girl_uzi");
        weapons.shot_sound_play("girl_uzi");
        weapons.shot_sound_play("man_bomb");
        // man_firegun shares the clip of man_pistol and is dropped as a repeat, while two shots of
        // girl_uzi are both heard. man_bomb adds nothing.
        Assert.Equal(["score_up", "pistol_shot", "machinegun_shot", "machinegun_shot"], ear.heard);

        // After 0.2 seconds both clips may sound again.
        run(0.2);
        sound_manager.sound_singleton.score_up_play();
        weapons.shot_sound_play("man_firegun");
        Assert.Equal(["score_up", "pistol_shot"], ear.heard[^2..]);
    }

    [Theory]
    [InlineData("boss", "battle", "boss_battle")]
    [InlineData("car_gold", "battle", "car_battle")]
    [InlineData("puzzle_lock", "battle", "battle_2")]
    [InlineData("bonus_box_gold", "battle", "battle_2")]
    [InlineData("monster", "battle", "battle_1")]
    [InlineData("boss", "tuto", "map_1")]
    public void music_goes_by_the_cell_that_is_fought_for(string cell, string key, string clip)
    {
        // The cell must be chosen first, because "battle" picks its clip by it. "tuto" gives map_1
        // even with a boss cell.
        map_script.map_select_string = cell;
        music_manager.music_singleton.music_change(key);
        // Asking again for the music that already plays must not start it anew.
        music_manager.music_singleton.music_change(key);
        Assert.Equal([clip], ear.heard);
    }

    [Fact]
    public void music_that_is_switched_off_stays_off_through_a_change()
    {
        music_manager music = music_manager.music_singleton;
        music.music_change("battle");
        run(0.1);
        game.option_option_script.music_off();
        // The change begun above has time to go on, and must not bring the volume back up.
        run(1);
        Assert.Equal(0, music.music_manager_AudioSource.Volume);

        game.option_option_script.music_on();
        Assert.Equal(0.32f, music.music_manager_AudioSource.Volume);
    }
}
