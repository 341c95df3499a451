namespace Game;

/// <summary>The cap below a button: it names the key or the pad's button, whichever is in the player's hands.</summary>
public sealed class key_sign : SceneScript
{
    // set by the layout
    public Image cap = null!;
    public Label text = null!;
    public string on_keys = "", on_pad = "";

    public override void Frame()
    {
        string name = Input.UsesPad ? on_pad : on_keys;
        if (text.Text == name) return;

        text.Text = name;
        cap.Size = new(20 + 11 * name.Length, cap.Size.Y);
    }
}
