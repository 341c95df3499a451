/*
 * Starts the game with the tutorial unfinished and checks that the cover between scenes fades in
 * black.
 */
using Engine;

public sealed class new_player_tests() : game_test(tutorial_done: false)
{
    [Fact]
    public void scenes_change_through_black()
    {
        game.all_black_start();
        run(0.3);

        // The expected colour borrows the image's own alpha, so only the colour counts, not how
        // far the fade has come.
        Assert.Equal(Color.Black.WithAlpha(game.all_black_obj_Image.Color.A), game.all_black_obj_Image.Color);
    }
}
