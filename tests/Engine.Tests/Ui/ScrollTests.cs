/*
 * Checks dragging, gliding, wheel and zoom of scroll views. The constructor fills a view 300 high
 * with 20 rows on a content 2000 high, and each row writes its number to tapped, where -1 means
 * none. The vertical NormalizedPosition is 1 at the top, where the list starts, and falls towards
 * 0 further down.
 */
using System.Numerics;
using Engine;

namespace Ui;

public sealed class ScrollTests : UiTest
{
    readonly ScrollView list;
    int tapped = -1;

    public ScrollTests()
    {
        list = canvas.Scroll("list", 0, 0, 400, 300, 400, 2000);
        for (int i = 0; i < 20; i++)
        {
            // Each row needs its own copy, as the lambdas would otherwise share i and report 20.
            int row = i;
            list.Content.Button($"row_{i}", "b", () => tapped = row, y: 950 - 100 * i, width: 380, height: 90);
        }
    }

    [Fact]
    public void Dragging_a_row_scrolls_the_list_which_glides_on_and_taps_nothing()
    {
        Time.Scale = 0;
        Press(0, -100);
        MoveTo(0, 100, frames: 10);
        float dragged = list.NormalizedPosition.Y;
        Release();
        Simulation.Run(2);

        Assert.Equal(-1, tapped);
        // The content can travel 2000 - 300 = 1700, so a drag of 200 leads to about 1 - 200 / 1700
        // = 0.88.
        Assert.InRange(dragged, 0.85f, 0.95f);
        Assert.InRange(list.NormalizedPosition.Y, 0f, dragged - 0.01f);
    }

    [Fact]
    public void A_list_pulled_past_its_end_comes_back()
    {
        Press(0, 100);
        MoveTo(0, -140, frames: 20);
        Assert.True(list.NormalizedPosition.Y > 1);

        Release();
        Simulation.Run(2);
        Assert.Equal(1, list.NormalizedPosition.Y, 3);
    }

    [Fact]
    public void The_wheel_scrolls_and_only_rows_in_sight_are_tapped()
    {
        Input.Pointer = Vector2.Zero;
        Input.Wheel = -5;
        Simulation.Run(2);
        Tap(0, 0);
        // Row 1 is in the middle at the start, so the wheel has moved the list by 400 to 600.
        Assert.InRange(tapped, 5, 7);

        tapped = -1;
        // The view ends at 150; a row lying at 200 is cut off and must not react.
        Tap(0, 200);
        Assert.Equal(-1, tapped);
    }

    [Fact]
    public void A_script_may_put_the_content_anywhere_and_it_stays()
    {
        Input.Wheel = -5;
        Simulation.Run(0.1);
        list.Content.PlaceY = 5000;
        Simulation.Run(1);
        Assert.Equal(5000, list.Content.PlaceY);
    }

    [Fact]
    public void A_map_zooms_around_the_pointer()
    {
        ScrollView map = canvas.Scroll("map", 0, 0, 600, 600, 2000, 2000);
        map.Zooms = true;
        map.NormalizedPosition = new(0.5f, 0.5f);
        Element town = map.Content.Group("town", 100, 50, 10, 10);
        Input.Pointer = new(100, 50);
        Input.Wheel = 2;
        Simulation.Frame();

        Assert.InRange(map.Zoom, 1.2f, 1.5f);
        // Zooming around the middle of the view by 1.2 would push the town to (120, 60).
        Assert.Equal(new(100, 50, 0), town.Object.WorldPosition, (a, b) => Vector3.Distance(a, b) < 0.01f);
    }
}
