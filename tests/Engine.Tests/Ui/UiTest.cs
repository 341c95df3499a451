/*
 * Gives each interface test a fresh engine, an empty scene and a canvas, and plays pointer and
 * keys. The helpers run a frame after each change of input, so that the engine sees it before the
 * next one.
 */
using System.Numerics;
using Engine;

namespace Ui;

/// <summary>A scene with one canvas and a finger.</summary>
public abstract class UiTest : IDisposable
{
    protected readonly Canvas canvas;

    protected UiTest()
    {
        // The engine's state is static, so leftovers must go before the aspect is set and the
        // scene started.
        Simulation.Reset();
        View.Aspect = 2;
        Scenes.Define("ui", static _ => { });
        Scenes.Start("ui");
        canvas = Scenes.Root.Canvas("canvas", 1);
    }

    public void Dispose()
    {
        View.Aspect = 2;
        Simulation.Reset();
    }

    protected static void Press(float x, float y)
    {
        Input.Pointer = new(x, y);
        Input.PointerDown = true;
        Simulation.Frame();
    }

    protected static void MoveTo(float x, float y, int frames = 1)
    {
        Vector2 start = Input.Pointer;
        for (int i = 1; i <= frames; i++)
        {
            // Without the cast the integer division would give 0 until the last frame, and the
            // pointer would jump.
            Input.Pointer = Vector2.Lerp(start, new(x, y), i / (float)frames);
            Simulation.Frame();
        }
    }

    protected static void Release()
    {
        Input.PointerDown = false;
        Simulation.Frame();
    }

    protected static void Tap(float x, float y)
    {
        Press(x, y);
        Release();
    }

    /// <summary>Until the next press is a new one, and not the second half of the last.</summary>
    protected static void Rest() => Simulation.Run(0.5);

    protected static void Strike(Key key)
    {
        Input.Press(key);
        // Down and up each get a frame of their own.
        Simulation.Frame();
        Input.Release(key);
        Simulation.Frame();
    }
}
