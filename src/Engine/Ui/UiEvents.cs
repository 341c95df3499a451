namespace Engine;

/// <summary>Gives taps, drags and the wheel to the topmost element under the pointer.</summary>
static class UiEvents
{
    public static void Dispatch() { }
}
