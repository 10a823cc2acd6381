using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The textures of built files: those in memory, and those on their way there.</summary>
internal static class StoredTextures
{
    private const float SecondsToBeSeen = 5;
    private const double SecondsBehindCover = 0.06;
    private const double LeastSecondsBehindCover = 0.01;

    /// <summary>Enough for home and a level, so that nobody waits for either on their way between them.</summary>
    private const long UsualRoom = 224 << 20;

    /// <summary>What was drawn just now is needed again in a moment.</summary>
    private const int FramesInSight = 600;

    private static readonly ConcurrentDictionary<string, StoredTexture> Known = [];

    /// <summary>Files whose pictures are known but not seen yet: they are unpacked beside the frames, so that the first sight costs less.</summary>
    private static readonly ConcurrentDictionary<string, Task<UnpackedTexture>> Unpacking = [];

    /// <summary>Files whose pictures became known while the player only waits: most of them are named by records, and none is in sight.</summary>
    private static readonly ConcurrentQueue<string> Waiting = [];

    private static readonly List<StoredTexture> Sharpening = [];

    private static GameTimer? _forgetting;

    /// <summary>Some get their largest copy only after the next frame.</summary>
    public static bool AreSharpening => Sharpening.Exists(static texture => texture is { IsReadingSharper: true, CanGetSharper: false });

    /// <summary>How many bytes of pixels may stay that nobody draws.</summary>
    public static long Room { get; set; } = UsualRoom;

    public static StoredTexture Get(string path) => Known.GetOrAdd(path, static path =>
    {
        var (width, height) = TextureFile.ReadSize(path);
        return new StoredTexture(path, width, height);
    });

    /// <summary>Pictures of the file may be seen soon.</summary>
    public static void Expect(string path)
    {
        // Without a window nobody sees the pixels, and tests load many scenes.
        if ((Graphics.Device is NullGraphicsDevice && !Graphics.IsWindowOpening) || IsHeld(path))
            return;
        if (Device.IsInHurry)
            Waiting.Enqueue(path);
        else
            Unpack(path);
    }

    /// <summary>To be called in frames that are in no hurry.</summary>
    public static void UnpackWaiting()
    {
        while (Waiting.TryDequeue(out var path))
            if (!IsHeld(path))
                Unpack(path);
    }

    /// <summary>What has not been seen some seconds after a scene came up may never be, and takes a good part of all memory.</summary>
    public static void ForgetUnseenSoon()
    {
        _forgetting?.Dispose();
        _forgetting = GameTimer.After(SecondsToBeSeen, ForgetUnseen, GameTime.Unscaled);
    }

    public static void ForgetUnseen()
    {
        foreach (var path in Unpacking.Keys)
            if (Unpacking.TryRemove(path, out var unpacking))
                unpacking.ContinueWith(static unpacked => unpacked.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    /// <summary>The file's pixels as they are usually needed.</summary>
    public static UnpackedTexture Take(string path) => Unpacking.TryRemove(path, out var unpacking) ? unpacking.GetAwaiter().GetResult() : Read(path);

    /// <summary>The texture gets its largest copy as soon as that is read.</summary>
    public static void Sharpen(StoredTexture texture) => Sharpening.Add(texture);

    /// <summary>
    /// For the device, which begins to draw a frame. The large copies take their time on the way there: one goes with each, but several while nobody sees
    /// more than a screen that waits for them, until that would seem to stand still.
    /// </summary>
    public static void BeginFrame()
    {
        var end = GameTime.SinceStart + Math.Max(SecondsBehindCover - GameTime.FrameWork, LeastSecondsBehindCover);
        do
        {
            var next = Sharpening.FindIndex(static texture => texture.CanGetSharper);
            // A picture without them would only be drawn for nobody.
            if (next < 0 && SceneCover.HidesFrame)
                next = Sharpening.FindIndex(static texture => texture.IsReadingSharper);
            if (next < 0)
                return;
            var texture = Sharpening[next];
            Sharpening.RemoveAt(next);
            texture.GetSharper();
        }
        while (SceneCover.HidesFrame && GameTime.SinceStart < end);
    }

    /// <summary>Lets go of what was drawn longest ago, until the rest has room.</summary>
    public static void MakeRoom()
    {
        var held = Known.Values.Where(texture => texture.HasPixels).OrderBy(texture => texture.DrawnAt).ToList();
        var size = held.Sum(texture => texture.Size);
        // Most of them hold their largest copy then.
        var room = Enlargement.IsUsual ? Room * 2 : Room;
        foreach (var texture in held)
        {
            if (size <= room || GameTime.Frame - texture.DrawnAt < FramesInSight)
                return;
            size -= texture.Size;
            texture.LetGo();
            Sharpening.Remove(texture);
        }
    }

    private static bool IsHeld(string path) => Known.TryGetValue(path, out var texture) && texture.HasPixels;

    private static void Unpack(string path) => Unpacking.GetOrAdd(path, static path => Task.Run(() => Read(path)));

    private static UnpackedTexture Read(string path) => TextureFile.Read(path, Enlargement.IsUsual);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        Known.Clear();
        Waiting.Clear();
        Sharpening.Clear();
        ForgetUnseen();
        _forgetting = null;
        Room = UsualRoom;
    });
}
