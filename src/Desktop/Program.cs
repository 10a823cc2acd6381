using Desktop;
using Engine;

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

using var window = GameWindow.Open("Hollin of Usko", options.Size.Width, options.Size.Height);
if (window is null)
    return 1;
using var audio = Audio.Device = RaylibAudioDevice.Open();
GameLife.Begin(BuiltContent.FindAll(), options.Seed);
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
