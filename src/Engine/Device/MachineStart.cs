/*
 * Asks each operating system in its own way how long ago the machine started and which start it
 * was. Outside macOS, Elapsed falls back to the runtime's clock when the Linux call fails or does
 * not apply; FindId falls back to empty text. Nothing is kept here, so each call asks again.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using Microsoft.Win32;

namespace Engine;

/// <summary>When the machine was started, and which start that was. The runtime's own clock leaves out sleep on Linux and macOS.</summary>
internal static unsafe partial class MachineStart
{
    private const int LinuxSinceStart = 7;
    private const int MacSinceStart = 4;

    public static TimeSpan Elapsed
    {
        get
        {
            // A tick is 100 ns, so 1,500 ns become 15 ticks.
            if (OperatingSystem.IsMacOS())
                return TimeSpan.FromTicks((long)(MacClock(MacSinceStart) / TimeSpan.NanosecondsPerTick));
            // Receives whole seconds, then the nanoseconds beyond them: 5 and 250,000,000 make
            // 5.25 s.
            var time = stackalloc nint[2];
            return OperatingSystem.IsLinux() && LinuxClock(LinuxSinceStart, time) == 0
                ? TimeSpan.FromSeconds(time[0]) + TimeSpan.FromTicks(time[1] / TimeSpan.NanosecondsPerTick)
                : TimeProvider.System.GetElapsedTime(0);
        }
    }

    public static string FindId()
    {
        if (OperatingSystem.IsLinux())
            return SafeFile.ReadTextOrNone("/proc/sys/kernel/random/boot_id")?.Trim() ?? "";
        // A missing value gives the default, a missing key null; both end as empty text.
        if (OperatingSystem.IsWindows())
            return Convert.ToString(Registry.GetValue(
                @"HKEY_LOCAL_MACHINE\SYSTEM\CurrentControlSet\Control\Session Manager\Memory Management\PrefetchParameters", "BootId", ""),
                CultureInfo.InvariantCulture) ?? "";
        if (!OperatingSystem.IsMacOS())
            return "";
        var text = stackalloc byte[64];
        // Goes in as the buffer's room and comes back as the bytes written, closing zero included.
        nuint length = 64;
        return MacValue("kern.bootsessionuuid", text, &length, 0, 0) == 0 ? Encoding.ASCII.GetString(text, (int)length).TrimEnd('\0') : "";
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int LinuxClock(int clock, nint* time);

    [LibraryImport("libc", EntryPoint = "clock_gettime_nsec_np")]
    private static partial ulong MacClock(int clock);

    [LibraryImport("libc", EntryPoint = "sysctlbyname", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int MacValue(string name, byte* value, nuint* length, nint newValue, nuint newLength);
}
