/*
 * Keeps the display awake after Keep(true), through a thread flag on Windows, a caffeinate process
 * on macOS and an open D-Bus connection on Linux. Outside Windows each change becomes a task that
 * first awaits the one before and runs the undo action it returned, then makes the new wish. So
 * changes take effect in the order of the calls, although they run off the caller's thread.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>Asks the system not to darken the screen. It forgets that with the program, however that ends.</summary>
internal sealed partial class ScreenLight(string program)
{
    private const string Service = "org.freedesktop.ScreenSaver";
    private const string Place = "/org/freedesktop/ScreenSaver";

    private const uint Continuous = 0x80000000;
    private const uint DisplayRequired = 2;

    private bool _isKept;

    /// <summary>What takes the last wish back; none if nobody heard it.</summary>
    private Task<Action?> _wish = Task.FromResult<Action?>(null);

    public void Keep(bool isKept)
    {
        if (isKept == _isKept)
            return;
        _isKept = isKept;
        // Windows ties this state to the calling thread, so both wishes must come from the same
        // one and no task is used. Continuous alone drops the display flag again.
        if (OperatingSystem.IsWindows())
            _ = SetThreadExecutionState(isKept ? Continuous | DisplayRequired : Continuous);
        else
            _wish = ChangeLater(_wish, isKept);
    }

    /// <summary>By itself, so that frames in which nothing changes take no memory.</summary>
    private Task<Action?> ChangeLater(Task<Action?> before, bool isKept) => Task.Run(() => Change(before, isKept));

    /// <summary>
    /// Turns a failure into null, so that the next change can await this task without meeting an
    /// old exception.
    /// </summary>
    private async Task<Action?> Change(Task<Action?> before, bool isKept)
    {
        try
        {
            (await before)?.Invoke();
            return !isKept ? null : OperatingSystem.IsMacOS() ? AskHelper() : await AskDesktop();
        }
        catch (Exception exception)
        {
            Log.Info($"The screen may darken: {exception.Message}");
            return null;
        }
    }

    private static Action AskHelper()
    {
        // With -w the helper ends when this process does, so a crash leaves none behind.
        var helper = Process.Start("caffeinate", ["-d", "-w", $"{Environment.ProcessId}"]);
        return () =>
        {
            helper.Kill();
            helper.Dispose();
        };
    }

    private async Task<Action?> AskDesktop()
    {
        if (!OperatingSystem.IsLinux() || DBusAddress.Session is not { } address)
            return null;
        var bus = new DBusConnection(address);
        try
        {
            await bus.ConnectAsync();
            // The number in the reply is dropped: the wish lasts as long as the connection, so the
            // bus stays open and its Dispose is the undo.
            await bus.CallMethodAsync(Write(bus), static (message, _) => message.GetBodyReader().ReadUInt32(), null);
            return bus.Dispose;
        }
        catch
        {
            bus.Dispose();
            throw;
        }
    }

    private MessageBuffer Write(DBusConnection bus)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Place, Service, "Inhibit", "ss");
        writer.WriteString(program);
        writer.WriteString("Playing");
        return writer.CreateMessage();
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint flags);
}
