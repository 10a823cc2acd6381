using System.Collections.Concurrent;
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>Has the desktop's own service show messages, on Linux. A click on any is told on the main thread. All else runs beside the frames.</summary>
public sealed class DesktopMessages(string program, Action onClicked) : IDesktopMessages, IDisposable
{
    private const string Service = "org.freedesktop.Notifications";
    private const string Place = "/org/freedesktop/Notifications";

    /// <summary>What a click on the message itself is called.</summary>
    private const string Click = "default";

    private readonly ConcurrentDictionary<uint, Action?> _shown = [];
    private Task<DBusConnection?>? _bus;

    public bool IsPossible => Bus is { IsCompletedSuccessfully: true, Result: not null };

    private Task<DBusConnection?> Bus => _bus ??= Task.Run(Find);

    public void Show(string title, string text, Action? onClicked) => Task.Run(() => Send(title, text, onClicked)).Forget();

    public void Dispose()
    {
        if (_bus is { IsCompletedSuccessfully: true })
            _bus.Result?.Dispose();
    }

    private async Task<DBusConnection?> Find()
    {
        if (!OperatingSystem.IsLinux() || DBusAddress.Session is not { } address)
            return null;
        var bus = new DBusConnection(address);
        try
        {
            await bus.ConnectAsync();
            if (!(await bus.ListServicesAsync()).Contains(Service) && !(await bus.ListActivatableServicesAsync()).Contains(Service))
                throw new IOException("nothing shows messages here");
            await bus.WatchSignalAsync(Service, Place, Service, "ActionInvoked", static (Message message, object? _) => ReadClick(message), OnClicked, ObserverFlags.None, false, null);
            return bus;
        }
        catch (Exception exception)
        {
            Log.Info($"The desktop shows no messages: {exception.Message}");
            bus.Dispose();
            return null;
        }
    }

    private async Task Send(string title, string text, Action? onMessageClicked)
    {
        if (await Bus is not { } bus)
            return;
        try
        {
            _shown[await bus.CallMethodAsync(Write(bus, title, text), static (message, _) => message.GetBodyReader().ReadUInt32(), null)] = onMessageClicked;
        }
        catch (Exception exception)
        {
            Log.Warning($"The desktop doesn't show a message: {exception.Message}");
        }
    }

    private MessageBuffer Write(DBusConnection bus, string title, string text)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Place, Service, "Notify", "susssasa{sv}i");
        writer.WriteString(program);
        writer.WriteUInt32(0);
        writer.WriteString("");
        writer.WriteString(title);
        // The text may be read as markup, the title never.
        writer.WriteString(text.Replace("&", "&amp;").Replace("<", "&lt;"));
        writer.WriteArray(new[] { Click, program });
        writer.WriteDictionary(new Dictionary<string, VariantValue>());
        writer.WriteInt32(-1);
        return writer.CreateMessage();
    }

    private static (uint Message, string Action) ReadClick(Message message)
    {
        var reader = message.GetBodyReader();
        return (reader.ReadUInt32(), reader.ReadString());
    }

    /// <summary>Every program hears of all clicks.</summary>
    private void OnClicked(Notification<(uint Message, string Action)> click)
    {
        if (!click.HasValue || !_shown.TryRemove(click.Value.Message, out var onMessageClicked))
            return;
        MainThread.Context.Post(
            _ =>
            {
                onClicked();
                onMessageClicked?.Invoke();
            },
            null);
    }
}
