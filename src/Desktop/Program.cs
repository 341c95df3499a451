using System.Globalization;
using Desktop;
using Engine;
using Game;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

Scenes.Define("main", main_scene.build);
using var window = new GameWindow(GameArt.Open(), () => Scenes.Start("main"));
window.Run();
