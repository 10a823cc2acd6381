using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The system's sound library writes pages of complaints where there is no sound device; one line from us is enough.</summary>
internal static unsafe partial class LinuxSound
{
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

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore()
    {
    }
}
