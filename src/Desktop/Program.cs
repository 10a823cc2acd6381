using Desktop;
using Engine;
using Gallery;
using Gallery.Levels;
using Orvat.Framework;
using Orvat.HollinOfUsko.RemoteConfigs;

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

// A scene or level that is tried out leaves the player's own game as it is.
var isTrial = (options.Scene ?? options.Level) is not null;
if (isTrial)
    Folders.Root = Path.Combine(Folders.Root, "trials");

// Two games on one save would undo each other's progress.
using var onlyStart = isTrial ? null : OnlyStart.TryBegin(Folders.Root);
if (onlyStart is null && !isTrial)
{
    Console.WriteLine("The game is open already: its window comes forward");
    return 0;
}

#pragma warning disable RS0030 // No frames run yet, and all of this is ready by the time the system has opened the window.
var audio = Task.Run(RaylibAudioDevice.Open);
var fonts = Task.Run(Fonts.Prepare);
var firstScene = Task.Run(() =>
{
    // Content finds classes only in libraries that are in use.
    GalleryComponents.Use();
    OrvatFramework.Init();
    GameLife.Begin(BuiltContent.FindAll(), options.Seed);
    RemoteConfigDownload.Begin();
    LevelStarter.FirstLevel = options.Level;
    if (options.Record is not null)
    {
        // As tests run it.
        GameTime.ConstantFrame = 1 / 60f;
        LevelStarter.IsEndless = false;
    }
    var scene = options.Scene ?? (options.Level is null ? Scenes.InBuild.FirstOrDefault() : "match3")
        ?? throw new ArgumentException("There is no built content: start the game with ./run");
    Scenes.ReadAhead(scene);
    if (options.Level is not null)
        Scenes.ReadAhead("match3/field");
    return scene;
});
#pragma warning restore RS0030
using var window = GameWindow.Open("Hollin of Usko", options.Size.Width, options.Size.Height);
if (window is null)
    return 1;
onlyStart?.Listen(window.ComeForward).Forget();
using var device = Audio.Device = audio.Result;
try
{
    fonts.Wait();
    var loading = Scenes.Load(firstScene.GetAwaiter().GetResult()).AsTask();
    GameWindow.SetIcon("loading/acorn").Forget();
    if (options.Record is { } test)
        new TrackRecorder(test).Begin().Forget();
    var pictures = new PictureSaver(options.Picture);
    window.Run(() =>
    {
        pictures.AfterFrame();
        return !loading.IsFaulted && GameTime.Frame < options.Frames;
    });
    pictures.Save();
    GameLife.End();
    if (loading.Exception is not { InnerException: { } fault })
        return 0;
    // Without its first scene the program was an empty window: say why.
    Console.Error.WriteLine(fault.Message);
    return 1;
}
catch (Exception exception) when (exception is ContentException or ArgumentException)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
