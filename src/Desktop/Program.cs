using Desktop;
using Engine;
using Gallery;
using Orvat.Framework;

LaunchOptions options;
try
{
    options = LaunchOptions.Parse(args);
}
catch (FormatException exception)
{
    Console.Error.WriteLine($"{exception.Message}\n{LaunchOptions.Usage}");
    return 2;
}

// All of this is ready by the time the system has opened the window.
var audio = Task.Run(RaylibAudioDevice.Open);
var content = Task.Run(BuiltContent.FindAll);
var fonts = Task.Run(Fonts.Prepare);
using var window = GameWindow.Open("Hollin of Usko", options.Size.Width, options.Size.Height);
if (window is null)
    return 1;
// Content finds classes only in libraries that are in use.
GalleryComponents.Use();
OrvatFramework.Init();
fonts.Wait();
GameLife.Begin(content.Result, options.Seed);
using var device = Audio.Device = audio.Result;
var pictures = new PictureSaver(options.Picture);
Scenes.Load(options.Scene ?? Scenes.InBuild.FirstOrDefault() ?? "").AsTask().Forget();
window.Run(() =>
{
    pictures.AfterFrame();
    return GameTime.Frame < options.Frames;
});
pictures.Save();
GameLife.End();
return 0;
