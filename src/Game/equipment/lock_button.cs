namespace Game;

/// <summary>Locks the thing in a view, so that it cannot be sold, and tells whether it is.</summary>
public sealed class lock_button
{
    readonly Button button;
    readonly Image icon;
    readonly float rest;

    /// <param name="where">"inven" for the view of what lies in the bag, "equip" for that of what is worn.</param>
    public lock_button(Element view, Action<string> click, string where)
    {
        button = view.Button("lock", "ui/button_violet/square", null, 120, -164, 64, 64);
        button.Bind(click, where);
        rest = button.Object.X;
        icon = button.Image("icon", "icons/symbol/lock", 0, 2, 38, 38);
    }

    public SceneObject Object => button.Object;

    public void show(bool is_locked)
    {
        icon.Picture = Pictures.Find(is_locked ? "icons/symbol/lock" : "icons/symbol/unlock");
        Object.X = rest;                                     // it may have been hidden while it shook
    }

    /// <summary>What is locked stays: the button shakes its head.</summary>
    public bool refuses(bool is_locked)
    {
        if (!is_locked) return false;

        sounds.warning_sound_play();
        Object.StartRoutine(lock_icon_shake_corou());
        return true;
    }

    IEnumerator<Wait> lock_icon_shake_corou()
    {
        foreach (float aside in (float[])[3, -3, 0])
        {
            Object.X = rest + aside;
            yield return wait_005;
        }
    }
}
