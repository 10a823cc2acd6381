using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Looks after the system's sound libraries where the one that plays doesn't.</summary>
internal static unsafe partial class LinuxSound
{
    private const string Service = "libpulse.so.0";
    private const string Cards = "libasound.so.2";

    /// <summary>What is opened where no service mixes the sounds of all programs.</summary>
    private static readonly string[] Outputs = ["default", "dmix", "hw"];

    private static readonly TimeSpan LongestAnswer = TimeSpan.FromSeconds(10);

    /// <summary>They write pages of complaints where there is no sound device; one line from us is enough.</summary>
    public static void Hush()
    {
        try
        {
            if (OperatingSystem.IsLinux())
                SetErrorHandler(&Ignore);
        }
        catch (DllNotFoundException)
        {
            // Nobody there who could complain.
        }
    }

    /// <summary>To be asked before a device is opened: each time that this fails, 64 MB of address space and an open file stay behind.</summary>
    public static bool CanPlay() => DoesServiceAnswer() ?? Array.Exists(Outputs, CanOpen);

    /// <summary>Null where there is no service. One that hangs may hold the cards, too.</summary>
    private static bool? DoesServiceAnswer()
    {
        const int neverStartIt = 1;
        try
        {
            var loop = CreateLoop();
            var context = CreateContext(GetCalls(loop), "game");
            bool? answer = Connect(context, null, neverStartIt, null) < 0 ? null : WaitForAnswer(loop, context);
            Disconnect(context);
            FreeContext(context);
            FreeLoop(loop);
            return answer;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    private static bool? WaitForAnswer(nint loop, nint context)
    {
        const int ready = 4;
        const int millisecondsBetweenLooks = 5;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < LongestAnswer;)
        {
            if (GetState(context) is var state and >= ready)
                return state == ready ? true : null;
            if (Advance(loop, 0, null) == 0)
                Thread.Sleep(millisecondsBetweenLooks);
        }
        return false;
    }

    private static bool CanOpen(string output)
    {
        const int withoutWaiting = 1;
        try
        {
            if (OpenOutput(out var opened, output, 0, withoutWaiting) < 0)
                return false;
            _ = CloseOutput(opened);
            return true;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore()
    {
    }

    [LibraryImport(Cards, EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<void> handler);

    [LibraryImport(Cards, EntryPoint = "snd_pcm_open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int OpenOutput(out nint opened, string name, int direction, int mode);

    [LibraryImport(Cards, EntryPoint = "snd_pcm_close")]
    private static partial int CloseOutput(nint opened);

    [LibraryImport(Service, EntryPoint = "pa_mainloop_new")]
    private static partial nint CreateLoop();

    [LibraryImport(Service, EntryPoint = "pa_mainloop_get_api")]
    private static partial nint GetCalls(nint loop);

    [LibraryImport(Service, EntryPoint = "pa_mainloop_iterate")]
    private static partial int Advance(nint loop, int waits, int* result);

    [LibraryImport(Service, EntryPoint = "pa_mainloop_free")]
    private static partial void FreeLoop(nint loop);

    [LibraryImport(Service, EntryPoint = "pa_context_new", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint CreateContext(nint calls, string name);

    [LibraryImport(Service, EntryPoint = "pa_context_connect")]
    private static partial int Connect(nint context, byte* server, int flags, void* starter);

    [LibraryImport(Service, EntryPoint = "pa_context_get_state")]
    private static partial int GetState(nint context);

    [LibraryImport(Service, EntryPoint = "pa_context_disconnect")]
    private static partial void Disconnect(nint context);

    [LibraryImport(Service, EntryPoint = "pa_context_unref")]
    private static partial void FreeContext(nint context);
}
