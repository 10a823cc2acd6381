using Engine;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using Orvat.Framework.Assets.Impl;
using Orvat.HollinOfUsko.Main;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves;

namespace Desktop;

/// <summary>The game in a window of its own, from its first scene until the player or an option ends it.</summary>
public class GameProgram(LaunchOptions options)
{
    private const string Title = "Hollin of Usko";

    /// <summary>Bytes: enough for the start and the way home after it.</summary>
    private const long StartMemory = 128 << 20;

    private static readonly string[] ServiceScenes = ["contexts/first", "contexts/premain", "contexts/main"];

    protected LaunchOptions Options { get; } = options;

    protected virtual IEnumerable<ContentIndex?> Content => [BuiltContent.Find(BuiltContent.Game)];

    /// <summary>Whether the player's own game stays as it is, so that others may run meanwhile.</summary>
    protected virtual bool IsTrial => false;

    /// <summary>The whole program: reads the command line, and answers the exit code.</summary>
    public static int Start(string[] arguments, string usage, Func<string[], GameProgram> create)
    {
        AppDomain.CurrentDomain.UnhandledException += (_, fault) => SystemBox.Show(Title, (fault.ExceptionObject as Exception)?.Message ?? "");
        if (arguments.Contains("--help"))
        {
            Console.WriteLine(usage);
            if (OperatingSystem.IsWindows())
                SystemBox.Show(Title, usage);
            return 0;
        }
        GameProgram program;
        try
        {
            program = create(arguments);
        }
        catch (FormatException exception)
        {
            Complain($"{exception.Message}\n{usage}");
            return 2;
        }
        return program.Run();
    }

    /// <summary>Runs beside the opening window, when content is there. None for the first scene that was built.</summary>
    protected virtual string? ChooseFirstScene() => null;

    protected virtual void OnLoadingFirstScene()
    {
    }

    /// <summary>Says why the program ends.</summary>
    private static void Complain(string reason)
    {
        Console.Error.WriteLine(reason);
        SystemBox.Show(Title, reason);
    }

    /// <summary>Brings up what the first services use. One after the other, since the first scene is read beside it and needs the machine more.</summary>
    private static void Prepare()
    {
        RecordJson.Prepare();
        Crypto.Prepare();
        SaveStateProvider.Prepare();
        LevelFile.Prepare();
        PiercedShape.Prepare();
    }

    private int Run()
    {
        // Nearly all that the start makes stays, so nobody looks for garbage meanwhile. The first loading screen settles it.
        GC.TryStartNoGCRegion(StartMemory);
        // Two games on one save would undo each other's progress.
        var hasAnswered = false;
        using var onlyStart = IsTrial ? null : OnlyStart.TryBegin(Folders.MakeRoot(), out hasAnswered);
        if (onlyStart is null && !IsTrial)
        {
            if (hasAnswered)
                Console.WriteLine("The game is open already: its window comes forward");
            else
                Complain(EarlyTexts.Find(EarlyTexts.NotAnswering) ?? "The game is open already, but doesn't answer");
            return hasAnswered ? 0 : 1;
        }
#pragma warning disable RS0030 // No frames run yet, and all of this is ready by the time the system has opened the window.
        Graphics.IsWindowOpening = true;
        Task.Run(Prepare).Forget();
        var audio = Task.Run(RaylibAudioDevice.Open);
        var fonts = Task.Run(Fonts.Prepare);
        Task.Run(Assets.Prepare).Forget();
        var content = Task.Run(() => Content.OfType<ContentIndex>().ToList());
        var firstScene = Task.Run(() => ReadFirstScene(content));
#pragma warning restore RS0030
        using var window = GameWindow.Open(Title, Options.Size, () => SystemBox.Show(Title, EarlyTexts.Find(EarlyTexts.NoOpenGl) ?? "OpenGL 3.3 is missing"));
        if (window is null)
            return 1;
        onlyStart?.Listen(window.ComeForward).Forget();
        using var messages = new DesktopMessages(Title, window.ComeForward);
        Device.Messages = messages;
        SleepController.Init();
        // It looks for the desktop meanwhile, and knows it when the settings ask.
        _ = messages.IsPossible;
        Audio.Device = audio.Result;
        try
        {
            fonts.Wait();
            return Play(window, firstScene.GetAwaiter().GetResult());
        }
        catch (Exception exception) when (exception is ContentException or ArgumentException)
        {
            Complain(exception.Message);
            return 1;
        }
        finally
        {
            Audio.Device.Dispose();
        }
    }

    private string ReadFirstScene(Task<List<ContentIndex>> content)
    {
        OrvatFramework.Init();
        GameLife.Begin(content.GetAwaiter().GetResult(), Options.Seed);
        if (!IsTrial)
            InstalledPacks.MountAll();
        RemoteConfigDownload.Begin();
        if (ChooseFirstScene() is { } chosen)
        {
            Scenes.ReadAhead(chosen);
            return chosen;
        }
        var scene = Scenes.InBuild.FirstOrDefault() ?? throw new ArgumentException("The folder 'content' is missing beside the program: unpack the game again, or build it anew");
        Scenes.ReadAhead(scene);
        // The start needs them next, and the window is still opening.
        Device.IsInHurry = true;
        foreach (var services in ServiceScenes)
            Scenes.ReadAhead(services);
        return scene;
    }

    private int Play(GameWindow window, string scene)
    {
        var loading = Scenes.Load(scene).AsTask();
        GameWindow.SetIcon("loading/acorn").Forget();
        OnLoadingFirstScene();
        var pictures = new PictureSaver(Options.Picture);
        window.Run(() =>
        {
            pictures.AfterFrame();
            return !loading.IsFaulted && GameTime.Frame < Options.Frames;
        });
        pictures.Save();
        GameLife.End();
        if (loading.Exception is not { InnerException: { } fault })
            return 0;
        // Without its first scene the program was an empty window: say why.
        Complain(fault.Message);
        return 1;
    }
}
