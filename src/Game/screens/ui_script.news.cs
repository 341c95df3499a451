namespace Game;

/// <summary>
/// What the game has to say by itself: the bonuses of a new day, gifts, letters. Each popup waits until nothing lies over the
/// camp or the map, and the one before it has been closed.
/// </summary>
public sealed partial class ui_script
{
    const float news_pause = 0.25f;

    // set by the layout; whoever can tap one of them has nothing else open
    public Button camp_start = null!, map_back = null!;

    readonly Queue<(SceneObject pop, Action open)> news = [];
    Routine telling;

    bool is_at_rest => !game.all_black_obj.Active && !tutorial_script.tutorial_bool && (camp_start.IsInFront || map_back.IsInFront);

    /// <param name="open">Shows the popup, unless there is no more need for it.</param>
    public void tell(SceneObject pop, Action open)
    {
        news.Enqueue((pop, open));
        if (!telling.Running) telling = StartRoutine(tell_corou());
    }

    IEnumerator<Wait> tell_corou()
    {
        while (news.TryDequeue(out (SceneObject pop, Action open) next))
        {
            while (!is_at_rest) yield return Wait.NextFrame;

            next.open();
            while (next.pop.Active) yield return Wait.NextFrame;
            yield return Wait.RealSeconds(news_pause);
        }
    }
}
