using Engine;
using Microsoft.Xna.Framework;

namespace Desktop.Tests;

public sealed class InputReaderTests
{
    /// <summary>Whoever lets go of a key in another window tells only that one.</summary>
    [Fact]
    public void The_squad_stops_when_the_window_loses_the_keys() => Painter.Run(static screen =>
    {
        Simulation.Reset();
        var reader = new InputReader(screen.host.Window);
        Input.Press(Key.D);
        reader.Read(new Rectangle(0, 0, 100, 100), focused: true);
        Assert.Equal(1, Input.Move.X);
        reader.Read(new Rectangle(0, 0, 100, 100), focused: false);
        Assert.Equal(0, Input.Move.X);
        Simulation.Reset();
    });
}
