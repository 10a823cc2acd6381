using System.Diagnostics;
using System.Globalization;
using Orvat.HollinOfUsko.Saver.Data;
using SaveWriter;

namespace Game.Tests.Saves;

/// <summary>Whatever happens while the game saves, what was saved before is there at the next start.</summary>
public sealed class SaveSurvivalTests : SaveHost
{
    private static readonly int Kills = Environment.GetEnvironmentVariable("CI") == "true" ? 200 : 10;

    [Fact]
    public void AKilledGameLosesNoMoreThanItsLastSave()
    {
        StartSaves();
        for (var kill = 0; kill < Kills; kill++)
        {
            using var game = StartWriter();
            var written = ReadNumbers(game).First();
            Thread.Sleep(Random.Shared.Next(60));
            game.Kill();
            written = ReadNumbers(game).Append(written).Max();

            var save = StartSaves().GetSave();
            Assert.InRange(save.SaveVersion, written - 1, written + 1);
            AssertWhole(save);
        }
    }

    [Fact]
    public void AFullDiscLosesNothing()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Needs a limit for the size of files");
        StartSaves().Save(FullSave.Create(1));

        using (var game = StartWriter(atMostKilobytes: 8))
        {
            Assert.Empty(ReadNumbers(game));
            game.WaitForExit();
            Assert.Equal(0, game.ExitCode);
        }

        var saves = StartSaves();
        Assert.Equal(1, saves.GetSave().SaveVersion);
        AssertWhole(saves.GetSave());
        Assert.True(saves.Save(FullSave.Create(2)));
        Assert.Equal(2, StartSaves().GetSave().SaveVersion);
        Assert.DoesNotContain(Directory.GetFiles(SavesFolder), file => file.EndsWith(".unfinished"));
    }

    [Fact]
    public void AFileInPlaceOfTheFolderLosesNothing()
    {
        Host.ThrowsLoggedExceptions = false;
        var saves = StartSaves();
        saves.Save(FullSave.Create(1));
        var (folder, elsewhere) = (SavesFolder, SavesFolder + "2");
        Directory.Move(folder, elsewhere);
        File.WriteAllText(folder, "in the way");

        Assert.False(saves.Save(FullSave.Create(2)));
        Assert.False(saves.Save(FullSave.Create(3)));
        Assert.True(StartSaves().Save(FullSave.Create(3)));
        Assert.Equal("in the way", File.ReadAllText(Assert.Single(Directory.GetFiles(Path.GetDirectoryName(folder)!, "Saves.*"))));

        Directory.Delete(folder, recursive: true);
        Directory.Move(elsewhere, folder);
        Assert.Equal(1, StartSaves().GetSave().SaveVersion);
        Assert.True(saves.Save(FullSave.Create(4)));
        Assert.Equal(4, StartSaves().GetSave().SaveVersion);
    }

    private static void AssertWhole(SaveState save) =>
        Assert.True(save.Equals(FullSave.Create(save.SaveVersion)), $"Document {save.SaveVersion} is not what was saved");

    /// <summary>Saves in a process of its own: without end, or a few times where the disc has no room.</summary>
    private static Process StartWriter(int? atMostKilobytes = null)
    {
        var program = typeof(FullSave).Assembly.Location;
        // The limit would end the program with a signal, and keep the runtime from mapping its code twice.
        var start = atMostKilobytes is { } limit
            ? new ProcessStartInfo("bash", ["-c", $"trap '' XFSZ; ulimit -f {limit}; exec dotnet \"$0\" \"$@\"", program, Folders.Root, "3"])
            : new ProcessStartInfo("dotnet", [program, Folders.Root]);
        start.Environment["DOTNET_EnableWriteXorExecute"] = "0";
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        return Process.Start(start)!;
    }

    private static IEnumerable<int> ReadNumbers(Process writer)
    {
        while (writer.StandardOutput.ReadLine() is { } line)
            if (int.TryParse(line, CultureInfo.InvariantCulture, out var number))
                yield return number;
    }
}
