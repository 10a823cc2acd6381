using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Injection;

namespace Engine;

/// <summary>The machine, its clock and the program as it is installed there.</summary>
public static partial class Device
{
    private const string IdFile = "device-id";

    private static string? _id;
    private static string? _startId;
    private static NetworkReachability? _reachability;
    private static string? _model;
    private static string? _processor;
    private static Battery? _battery;
    private static (Battery Battery, long Milliseconds)? _lastBattery;

    /// <summary>Where all times come from; a test puts its own clock here.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    public static DateTime UtcNow => Clock.GetUtcNow().UtcDateTime;

    /// <summary>Local time with its distance from UTC.</summary>
    public static DateTimeOffset Now => Clock.GetLocalNow();

    /// <summary>What clocks show here at a moment in UTC.</summary>
    public static DateTime ToLocal(long utcTicks) => TimeZoneInfo.ConvertTimeFromUtc(new DateTime(utcTicks, DateTimeKind.Utc), Clock.LocalTimeZone);

    /// <summary>When clocks show that time here. One that they leave out in spring counts as if they were not moved yet.</summary>
    public static DateTime ToUtc(DateTime local) => DateTime.SpecifyKind(local - Clock.LocalTimeZone.GetUtcOffset(local), DateTimeKind.Utc);

    /// <summary>The runtime remembers where the clock is local, and whoever comes back to the game may have travelled meanwhile.</summary>
    internal static void FindTimeZone() => TimeZoneInfo.ClearCachedData();

    /// <summary>Draws an id that nobody else has. What happens in the game may follow from it, so a host whose runs must repeat puts its own row here.</summary>
    public static Func<Guid> NewId { get; set; } = Guid.NewGuid;

    /// <summary>How long ago the machine was started, with the time it slept. Nobody can turn it, unlike the clock.</summary>
    public static TimeSpan Uptime => Clock == TimeProvider.System ? MachineStart.Elapsed : Clock.GetElapsedTime(0);

    /// <summary>Another one after each start of the machine; empty when unknown.</summary>
    public static string StartId
    {
        get => _startId ??= MachineStart.FindId();
        set => _startId = value;
    }

    public static string ApplicationId { get; } = Metadata("ApplicationId");

    /// <summary>Numbers with dots between them.</summary>
    public static string ApplicationVersion { get; } = typeof(Device).Assembly.GetName().Version?.ToString(3) ?? "0.0";

    /// <summary>A test may have the game as players have it.</summary>
    public static bool IsDebugBuild { get; set; } = WasBuiltForDebugging;

    /// <summary>The language that the player's system speaks, as two letters such as "en".</summary>
    public static string Language { get; set; } = SystemLanguage;

    public static string Name => Environment.MachineName;

    public static string Model
    {
        get => _model ??= $"{RuntimeInformation.OSDescription} ({RuntimeInformation.OSArchitecture})";
        set => _model = value;
    }

    public static string Processor => _processor ??= ReadProcessor();

    /// <summary>The machine's memory in megabytes.</summary>
    public static int MemorySize { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / 1048576);

    /// <summary>The same in every run on this machine, and drawn by lot: it tells nothing about the player.</summary>
    public static string Id => _id ??= ReadId();

    /// <summary>Pixels an inch on the screen that shows the window; 0 when unknown.</summary>
    public static float Dpi { get; set; }

    /// <summary>From 0 to 1; negative when unknown, as on a machine without a battery.</summary>
    public static float BatteryLevel => Battery.Level;

    /// <summary>As it was in the last seconds; a test sets it.</summary>
    public static Battery Battery
    {
        get
        {
            const int freshMilliseconds = 5000;
            if (_battery is { } set)
                return set;
            if (_lastBattery is not { } last || Environment.TickCount64 - last.Milliseconds > freshMilliseconds)
                _lastBattery = last = (Battery.Read(), Environment.TickCount64);
            return last.Battery;
        }
        set => _battery = value;
    }

    /// <summary>Frames a second that the game asks for, of which the screen may show some more or less; 0 for as many as it shows.</summary>
    public static int TargetFrameRate { get; set; }

    /// <summary>Whether the system is asked not to darken the screen while the player looks at the window.</summary>
    public static bool KeepsScreenOn { get; set; }

    /// <summary>Lets frames follow each other without a rest and mostly unseen, because the player only waits for something to load.</summary>
    public static bool IsInHurry { get; set; }

    /// <summary>Whoever opens a window sets what shows messages beside it.</summary>
    public static IDesktopMessages Messages { get; set; } = new NoDesktopMessages();

    /// <summary>The text that was copied last, here or in another program.</summary>
    public static string Clipboard
    {
        get => Input.Source.Clipboard;
        set => Input.Source.Clipboard = value;
    }

    /// <summary>What the machine says of its own connection, which may still lead nowhere; a test sets it.</summary>
    public static NetworkReachability Reachability
    {
        get => _reachability ?? (NetworkInterface.GetIsNetworkAvailable() ? NetworkReachability.Local : NetworkReachability.None);
        set => _reachability = value;
    }

    private static string SystemLanguage => CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;

    private static bool WasBuiltForDebugging =>
        typeof(Device).Assembly.GetCustomAttribute<System.Diagnostics.DebuggableAttribute>() is { IsJITOptimizerDisabled: true };

    private static string Metadata(string key) =>
        typeof(Device).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(entry => entry.Key == key)?.Value ?? "";

    private static string ReadProcessor()
    {
        const string list = "/proc/cpuinfo";
        var name = File.Exists(list) ? File.ReadLines(list).FirstOrDefault(line => line.StartsWith("model name", StringComparison.Ordinal)) : null;
        return name?[(name.IndexOf(':') + 1)..].Trim()
            ?? Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER")
            ?? RuntimeInformation.ProcessArchitecture.ToString();
    }

    private static string ReadId()
    {
        var path = Path.Combine(Folders.Root, IdFile);
        var text = File.Exists(path) ? SafeFile.ReadTextOrNone(path) : "";
        if (Guid.TryParse(text, out var known))
            return known.ToString();
        var id = NewId().ToString();
        // Without room on the disc it lasts for this run, and so it does while another program holds the file.
        if (text is not null)
            Guarded.Run(() => SafeFile.WriteAllText(path, id));
        return id;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        _id = null;
        _startId = null;
        _reachability = null;
        _battery = null;
        Clock = TimeProvider.System;
        NewId = Guid.NewGuid;
        Language = SystemLanguage;
        TargetFrameRate = 0;
        IsInHurry = false;
        AddressOpener = OpenBySystem;
        IsDebugBuild = WasBuiltForDebugging;
    });
}
