using Engine;
using Orvat.Framework.User.Impl;

namespace Bench;

/// <summary>
/// How long a player who agreed to the terms waits, from the start of the process, until the play button can be pressed, over a program that only
/// opens a window and draws a frame.
/// </summary>
internal sealed class PlayBench : IBench
{
    private const string PlayerIsKnown = "#Loading Process#";
    private const string StartIsOver = "[Loader] Loading time is";

    public string Name => "play.ratio";

    public Limit Limit => new(3.7);

    public double Run()
    {
        var folder = Directory.CreateTempSubdirectory("play-");
        var usual = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", folder.FullName);
        try
        {
            LetSomebodyAgree(folder.FullName);
            return StartTimes.Ratio(
                () => StartTimes.UntilLine(StartIsOver, StartTimes.Game),
                () => StartTimes.UntilLine(StartTimes.Drawn, StartTimes.Bench, StartTimes.BareWindow));
        }
        finally
        {
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", usual);
            folder.Delete(recursive: true);
        }
    }

    private static void LetSomebodyAgree(string folder)
    {
        StartTimes.UntilLine(PlayerIsKnown, StartTimes.Game);
        Folders.Root = Path.Combine(folder, Device.ApplicationId);
        var player = new PersistentDataPathManager();
        player.TryLoadMetadata();
        File.WriteAllBytes(Path.Combine(player.PersistentDataPath, "PreloaderSave"), [0x08, 0x01]);
    }
}
