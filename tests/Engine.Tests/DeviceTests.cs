/*
 * Checks what the engine stores on the device and learns from it: files, preferences, keychain,
 * battery, addresses, a second start, and the text forms of hashes and records. The tests work in
 * the folders and with the Host that HostTest provides. RunOnce.Run stands for a new start of the
 * program, so what is read after it must come from disk. Preferences need a Host.Step before that
 * to be written. The private types at the end serve the JSON tests.
 */
using Newtonsoft.Json;

namespace Engine.Tests;

public class DeviceTests : HostTest
{
    private string Data => Folders.PersistentData;

    [Fact]
    public void AFileIsReplacedWholeOrNotAtAll()
    {
        var path = Path.Combine(Data, "save");
        SafeFile.WriteAllText(path, "old");
        // The writing is disposed without a call that completes it, so the half text must be
        // dropped and the old one stay.
        using (var writing = new SafeFileWriting(path))
            writing.Stream.Write("half of the n"u8);
        Assert.Equal("old", File.ReadAllText(path));

        SafeFile.WriteAllText(path, "new");
        Assert.Equal("new", File.ReadAllText(path));
        // No temporary file may be left beside the saved one.
        Assert.Equal([path], Directory.GetFiles(Data));
    }

    [Fact]
    public async Task WhoStartsTheGameAgainLearnsWhetherItAnswers()
    {
        using var first = OnlyStart.TryBegin(Data, out _)!;
        // The first start holds the folder but does not listen yet, so the second is refused and
        // gets no answer.
        Assert.Null(OnlyStart.TryBegin(Data, out var hasAnswered, attempts: 1));
        Assert.False(hasAnswered);

        var calls = 0;
        _ = first.Listen(() => calls++);
        // The second start waits on another thread for its answer, while this one keeps stepping
        // the Host so that the first can give it.
        var second = Task.Run(() => (OnlyStart.TryBegin(Data, out var isHeard), isHeard));
        while (!second.IsCompleted)
            Host.Step();
        Assert.Equal((null, true), await second);
        // The caller may knock more than once, so just the absence of calls would be wrong.
        Assert.NotEqual(0, calls);
    }

    /// <summary>Sleep counts for the machine, but not for the runtime's clock.</summary>
    [Fact]
    public void TheMachineKnowsWhichStartItIsAndHowLongAgo()
    {
        Device.Clock = TimeProvider.System;
        // GetElapsedTime(0) is the span since the zero of the runtime's clock. Uptime may exceed
        // it, but may fall short by no more than a second.
        Assert.True(Device.Uptime >= TimeProvider.System.GetElapsedTime(0) - TimeSpan.FromSeconds(1));
        var start = Device.StartId;
        Assert.NotEmpty(start);
        RunOnce.Run();
        // The program started anew, but the machine did not, so the id stays.
        Assert.Equal(start, Device.StartId);
    }

    [Theory]
    [InlineData("", -1, BatteryStatus.Unknown)]
    [InlineData("AC: type=Mains; mouse: type=Battery scope=Device capacity=20 status=Discharging", -1, BatteryStatus.Unknown)]
    [InlineData("BAT0: type=Battery capacity=100 status=Full; BAT1: type=Battery capacity=50 status=Discharging", 0.75f, BatteryStatus.Discharging)]
    [InlineData("BAT0: type=Battery capacity=40 status=Charging", 0.4f, BatteryStatus.Charging)]
    public void TheLaptopsOwnBatteriesCount(string supplies, float level, BatteryStatus status)
    {
        // Builds a folder for each supply with a file for each value, the layout Linux uses. With
        // no supplies the folder itself is missing, which must read as unknown too.
        var folder = Path.Combine(Data, "power_supply");
        foreach (var supply in supplies.Split("; ", StringSplitOptions.RemoveEmptyEntries))
        {
            var (name, values) = (supply.Split(": ")[0], supply.Split(": ")[1].Split(' '));
            Directory.CreateDirectory(Path.Combine(folder, name));
            foreach (var value in values)
                File.WriteAllText(Path.Combine(folder, name, value.Split('=')[0]), value.Split('=')[1] + "\n");
        }

        // Levels are averaged: 100 and 50 percent make 0.75, and one discharging battery outweighs
        // a full one. The mouse's battery has the scope Device and is left out.
        Assert.Equal(new Battery(level, status), Battery.Read(folder));
    }

    [Theory]
    [InlineData("https://usko.invalid/help?from=game", true)]
    [InlineData("mailto:hollin@usko.invalid", true)]
    [InlineData("http://usko.invalid", false)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("calculator.exe", false)]
    public void OnlyPagesAndLettersAreOpened(string address, bool isOpened)
    {
        var opened = new List<Uri>();
        // Takes the place of the system's opener, so no browser starts and the addresses can be
        // compared.
        Device.AddressOpener = uri =>
        {
            opened.Add(uri);
            return true;
        };

        Assert.Equal(isOpened, Device.OpenAddress(address));
        Assert.Equal(isOpened ? [new Uri(address)] : [], opened);
        // An address that is not opened goes to the clipboard instead, so that the player can
        // still use it.
        Assert.Equal(isOpened ? "" : address, Device.Clipboard);
    }

    [Fact]
    public void TheKeychainTellsItsValuesToThePlayerAlone()
    {
        Keychain.SetValue("token", "a secret");
        RunOnce.Run();

        Assert.Equal("a secret", Keychain.GetValue("token"));
        var file = Path.Combine(Data, "keychain-token.dat");
        Assert.DoesNotContain("secret", File.ReadAllText(file));
        // On Unix the files may be readable and writable by their owner only. Windows has no such
        // modes, and asking for them there throws.
        if (!OperatingSystem.IsWindows())
            foreach (var path in Directory.GetFiles(Folders.Root, "keychain*", SearchOption.AllDirectories))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(path));

        // The unreadable file below is logged as an exception, which would otherwise end the test.
        Host.ThrowsLoggedExceptions = false;
        File.WriteAllText(file, "something else");
        Assert.Equal("", Keychain.GetValue("token"));
        Keychain.DeleteValue("token");
        Assert.Equal("", Keychain.GetValue("token"));
        // The spoilt file is logged once; reading after the deletion adds nothing, since a missing
        // value is no fault.
        Assert.Single(Host.LogLines);
    }

    [Fact]
    public void TheCipherKeepsItsForm()
    {
        var crypto = new Crypto("0123456789abcdefghij", "jihgfedcba9876543210");
        var bytes = crypto.Encrypt("value"u8.ToArray());
        // The exact bytes are pinned, because a changed form could no longer read what was stored
        // before. The 5 bytes of text become 16.
        Assert.Equal("C582E93B5CF895061F305A21758CFB5C", Convert.ToHexString(bytes));
        Assert.Equal("value"u8, crypto.Decrypt(bytes));
    }

    /// <summary>
    /// The rooted and the drive path must be refused on each system, even where a backslash is an
    /// ordinary character in a name.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("..")]
    [InlineData("../settings")]
    [InlineData("/etc/passwd")]
    [InlineData("c:\\settings")]
    public void NamesFromOutsideStayInTheirFolder(string name) => Assert.Throws<ArgumentException>(() => SafeFile.PathOf(Data, name));

    [Fact]
    public void PreferencesOutliveTheProgram()
    {
        Preferences.Set("level", 12);
        Preferences.Set("volume", 0.3f);
        // A key set to null still counts as present.
        Preferences.Set("name", null);
        Host.Step();

        RunOnce.Run();
        Assert.Equal((12, 0.3f, true, 7), (Preferences.GetInt("level"), Preferences.GetFloat("volume"), Preferences.Has("name"), Preferences.GetInt("missing", 7)));

        // A file that breaks off in the middle must give default values, not an exception.
        File.WriteAllText(Path.Combine(Folders.Root, "preferences.json"), "{\"level\": ");
        RunOnce.Run();
        Assert.Equal(0, Preferences.GetInt("level"));
    }

    /// <summary>As a virus scanner or a backup does for a while.</summary>
    [Fact]
    public void FilesThatAnotherProgramHoldsAreLeftAloneAndTheGameGoesOn()
    {
        var id = Device.Id;
        Preferences.Set("level", 12);
        Host.Step();
        RunOnce.Run();
        using (Hold("preferences.json"))
        using (Hold("device-id"))
        {
            Preferences.Set("level", 1);
            Host.Step();
            // While the file cannot be read, another id serves for the time being.
            Assert.NotEqual(id, Device.Id);
        }
        RunOnce.Run();
        // Neither file was overwritten: the level of 1 set meanwhile is lost, and the earlier
        // level and id are back.
        Assert.Equal((12, id), (Preferences.GetInt("level"), Device.Id));

        static FileStream Hold(string name) => new(Path.Combine(Folders.Root, name), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
    }

    /// <summary>
    /// The hash of a string in .NET differs from process to process, so a fixed number is expected
    /// here.
    /// </summary>
    [Fact]
    public void TextsHashTheSameInEveryRun() => Assert.Equal(-266082273, TextHash.Of("board"));

    [Fact]
    public void RecordsKeepTheirTextForm()
    {
        var record = new Ticket { Seat = long.MaxValue, Class = DayOfWeek.Friday };
        const string text = """{"Seat":9223372036854775807,"Class":5,"Note":null,"Stops":[1]}""";
        // Enums are written as numbers, and null and default values are written out too.
        Assert.Equal(text, RecordJson.Write(record));

        // Text that looks like a date stays text to the letter. A missing Seat keeps its initial
        // 3, Stops replaces the initial [1] instead of adding to it, and an unknown key is passed
        // over.
        var read = RecordJson.Read<Ticket>("""{"Note":"2026-01-02T03:04:05Z","Stops":[2],"Unknown":{}}""");
        Assert.Equal(("2026-01-02T03:04:05Z", 3L), (read.Note, read.Seat));
        Assert.Equal([2], read.Stops);
        Assert.False(RecordJson.TryRead<Ticket>("{", out _));
    }

    [Fact]
    public void AMisspeltKeyOfContentIsToldWithItsPlaceAndPassedOver()
    {
        using var log = new LogLines();
        Assert.Equal([2], RecordJson.ReadContent<Ticket>("{\"Stops\": [2],\n\"Seet\": 5}", "tickets/first").Stops);
        var line = Assert.Single(log.Lines);
        Assert.All(new[] { "tickets/first", "'Seet'", "line 2" }, part => Assert.Contains(part, line));
        // A value of the wrong type does throw, unlike an unknown key, and adds no line to the
        // log.
        Assert.ThrowsAny<JsonException>(() => RecordJson.ReadContent<Ticket>("{\"Stops\": 5}", "tickets/second"));
        Assert.Single(log.Lines);
    }

    [Fact]
    public void TypedObjectsComeBackAsWhatTheyWere()
    {
        var driver = new Person("Ann");
        var text = TypedJson.Write<IPassenger>(new Carriage([driver, new Parcel(3), driver]));
        var read = Assert.IsType<Carriage>(TypedJson.Read<IPassenger>(text));
        Assert.Equal([driver, new Parcel(3), driver], read.Load);
        // The driver was one object in two places and must be one again, not two equal ones.
        Assert.Same(read.Load[0], read.Load[2]);
    }

    /// <summary>
    /// Refused are a type from elsewhere, a type of these tests that is no IPassenger, a Load that
    /// is no list, and text that breaks off.
    /// </summary>
    [Theory]
    [InlineData("""{"$type": "System.IO.FileInfo", "fileName": "secret"}""")]
    [InlineData("""{"$type": "Engine.Tests.DeviceTests.Ticket"}""")]
    [InlineData("""{"$type": "Engine.Tests.DeviceTests.Carriage", "Load": {"$rlength": 1}}""")]
    [InlineData("{")]
    public void TypedTextMakesNothingElse(string text) => Assert.ThrowsAny<JsonException>(() => TypedJson.Read<IPassenger>(text));

    private interface IPassenger;

    private sealed record Person(string Name) : IPassenger;

    /// <summary>
    /// A struct among the classes shows that a boxed value keeps its type as well.
    /// </summary>
    private readonly record struct Parcel(int Weight) : IPassenger;

    private sealed record Carriage(List<IPassenger> Load) : IPassenger;

    /// <summary>
    /// The initial values differ from the defaults of their types, so a test can tell a kept value
    /// from a cleared one.
    /// </summary>
    private sealed class Ticket
    {
        public long Seat { get; set; } = 3;
        public DayOfWeek Class { get; set; }
        public string? Note { get; set; }
        public List<int> Stops { get; set; } = [1];
    }
}
