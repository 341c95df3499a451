/*
 * Walks through the whole gallery as a visitor would: it taps each chapter, then each button that
 * the chapter adds, and demands at least one Mask on every page and no new error in the log. The
 * pictures come from the real content folder through a static source, which is put back
 * afterwards.
 */
using Art;
using Engine;
using Game;
using Showcase;

public sealed class catalogue_tests
{
    [Fact]
    public void every_button_of_the_catalogue_leads_to_a_page()
    {
        (IPictureSource pictures, Pictures.Source) = (Pictures.Source, PictureBook.Load(Content.Folder));
        int errors = Log.ErrorCount;
        try
        {
            gallery.find("cast")!.show(new(new Dictionary<string, string>()));
            // Names are copied before any tap, because tapping changes the scene that the buttons
            // are read from.
            string[] chapters = buttons().Take(7).Select(button => button.Object.Name).ToArray();
            Assert.Equal(["cast", "monsters", "effects", "icons", "kit", "zones", "sounds"], chapters);
            foreach (string chapter in chapters)
            {
                tap(chapter);
                // The seven chapter buttons come first in the scene, so the rest belong to the
                // open chapter.
                foreach (string name in buttons().Skip(chapters.Length).Select(button => button.Object.Name).ToArray())
                {
                    tap(name);
                    Assert.True(below<Mask>(Scenes.Root).Any(), $"{chapter}: {name} shows an empty page");
                }
            }
        }
        finally
        {
            Pictures.Source = pictures;
        }
        Assert.Equal(errors, Log.ErrorCount);
    }

    static void tap(string name)
    {
        // A name that no button bears is passed over; time runs on all the same.
        buttons().Find(button => button.Object.Name == name)?.Click();
        Simulation.Run(0.1);
    }

    static List<Button> buttons() => below<Button>(Scenes.Root).ToList();

    /// <summary>
    /// Yields the place itself before its children, in depth, which gives buttons() the order that
    /// Take and Skip rely on.
    /// </summary>
    static IEnumerable<T> below<T>(SceneObject place) =>
        place.Components.OfType<T>().Concat(place.Children.SelectMany(below<T>));
}
