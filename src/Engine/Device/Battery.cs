using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

public enum BatteryStatus
{
    Unknown,
    Charging,
    Discharging,
    NotCharging,
    Full,
}

/// <summary>What a laptop runs on.</summary>
/// <param name="Level">From 0 to 1; negative when unknown, as on a machine without a battery.</param>
public readonly unsafe partial record struct Battery(float Level, BatteryStatus Status)
{
    public static readonly Battery None = new(-1, BatteryStatus.Unknown);

    /// <summary>What the system says now. Some laptops take a few milliseconds to answer.</summary>
    public static Battery Read() =>
        OperatingSystem.IsLinux() ? Read("/sys/class/power_supply")
        : OperatingSystem.IsWindows() ? ReadWindows()
        : None;

    /// <summary>Reads a folder as Linux keeps it, with a folder in it for each supply. Those of mice and headsets belong to somebody else.</summary>
    public static Battery Read(string folder)
    {
        try
        {
            if (!Directory.Exists(folder))
                return None;
            var batteries = Directory.GetDirectories(folder).Where(supply => ReadLine(supply, "type") == "Battery" && ReadLine(supply, "scope") != "Device")
                .Select(supply => (Percent: int.TryParse(ReadLine(supply, "capacity"), CultureInfo.InvariantCulture, out var percent) ? percent : -1, Status: ReadStatus(supply)))
                .Where(battery => battery.Percent >= 0).ToList();
            return batteries.Count == 0 ? None : new Battery(
                (float)batteries.Average(battery => battery.Percent) / 100,
                batteries.Exists(battery => battery.Status == BatteryStatus.Discharging) ? BatteryStatus.Discharging : batteries[0].Status);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // It was taken out just now.
            return None;
        }
    }

    private static BatteryStatus ReadStatus(string supply) => ReadLine(supply, "status") switch
    {
        "Charging" => BatteryStatus.Charging,
        "Discharging" => BatteryStatus.Discharging,
        "Not charging" => BatteryStatus.NotCharging,
        "Full" => BatteryStatus.Full,
        _ => BatteryStatus.Unknown,
    };

    private static string ReadLine(string supply, string name)
    {
        var path = Path.Combine(supply, name);
        return File.Exists(path) ? File.ReadAllText(path).Trim() : "";
    }

    private static Battery ReadWindows()
    {
        const int noBattery = 128, unknown = 255, isCharging = 8;
        var status = stackalloc byte[12];
        if (GetSystemPowerStatus(status) == 0)
            return None;
        var (isPlugged, flags, percent) = (status[0] == 1, status[1], status[2]);
        if (percent > 100 || flags == unknown || (flags & noBattery) != 0)
            return None;
        return new Battery(
            percent / 100f,
            !isPlugged ? BatteryStatus.Discharging
            : (flags & isCharging) != 0 ? BatteryStatus.Charging
            : percent == 100 ? BatteryStatus.Full
            : BatteryStatus.NotCharging);
    }

    [LibraryImport("kernel32.dll")]
    private static partial int GetSystemPowerStatus(byte* status);
}
