using System.Runtime.InteropServices;
using Raylib_cs;
using Silk.NET.Core.Contexts;

namespace Engine;

/// <summary>
/// Finds the graphics library's functions for the window that raylib opened. On Linux raylib shows the addresses that it found itself;
/// elsewhere the system's library is asked.
/// </summary>
internal sealed class GlFunctions : INativeContext
{
    private readonly nint _raylib = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
    private readonly nint _system = LoadSystemLibrary();

    public nint GetProcAddress(string proc, int? slot = null) =>
        TryGetProcAddress(proc, out var address, slot) ? address : throw new EntryPointNotFoundException(proc);

    public bool TryGetProcAddress(string proc, out nint addr, int? slot = null)
    {
        if (NativeLibrary.TryGetExport(_raylib, $"glad_{proc}", out var known) && (addr = Marshal.ReadIntPtr(known)) != 0)
            return true;
        addr = OperatingSystem.IsWindows() ? FindOnWindows(proc) : 0;
        return addr != 0 || (_system != 0 && NativeLibrary.TryGetExport(_system, proc, out addr));
    }

    public void Dispose()
    {
        // Both libraries stay in use until the program ends.
    }

    private static nint LoadSystemLibrary()
    {
        var name = OperatingSystem.IsWindows() ? "opengl32"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
            : "libGL.so.1";
        return NativeLibrary.TryLoad(name, out var library) ? library : 0;
    }

    [DllImport("opengl32", EntryPoint = "wglGetProcAddress", CharSet = CharSet.Ansi)]
    private static extern nint FindOnWindows(string name);
}
