using System.Globalization;
using System.Runtime.CompilerServices;
using Engine.Injection;
using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// Small values by name that outlive the program. Changes reach the disc at the end of the frame, all at once.
/// A value read as another type than it was written counts as missing.
/// </summary>
public static class Preferences
{
    private static Dictionary<string, string>? _values;
    private static bool _isChanged;
    private static bool _isFileReadable = true;

    private static string FilePath => Path.Combine(Folders.Root, "preferences.json");

    private static Dictionary<string, string> Values => _values ??= Read();

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetText(string key, string without = "") => Values.GetValueOrDefault(key, without);

    public static int GetInt(string key, int without = 0) =>
        int.TryParse(GetText(key), CultureInfo.InvariantCulture, out var value) ? value : without;

    public static float GetFloat(string key, float without = 0) =>
        float.TryParse(GetText(key), CultureInfo.InvariantCulture, out var value) ? value : without;

    /// <summary>An absent text is kept as an empty one.</summary>
    public static void Set(string key, string? value)
    {
        _isChanged |= Values.GetValueOrDefault(key) != (value ?? "");
        Values[key] = value ?? "";
    }

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    public static void Remove(string key) => _isChanged |= Values.Remove(key);

    public static void Clear()
    {
        Values.Clear();
        _isChanged = true;
    }

    /// <summary>Writes what changed now, instead of at the end of the frame.</summary>
    public static void Save()
    {
        // What nobody could read is not written over.
        if (!_isChanged || !_isFileReadable)
            return;
        // What the disc refuses goes with the next change.
        _isChanged = false;
        Guarded.Run(() => SafeFile.WriteAllText(FilePath, JsonConvert.SerializeObject(Values, Formatting.Indented)));
    }

    private static Dictionary<string, string> Read()
    {
        var text = File.Exists(FilePath) ? SafeFile.ReadTextOrNone(FilePath) : "";
        _isFileReadable = text is not null;
        if (string.IsNullOrEmpty(text))
            return [];
        try
        {
            return JsonConvert.DeserializeObject<Dictionary<string, string>>(text) ?? [];
        }
        catch (JsonException exception)
        {
            Log.Error($"The preferences cannot be read and begin anew: {exception.Message}");
            return [];
        }
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        _values = null;
        _isChanged = false;
        _isFileReadable = true;
        FrameLoop.Subscribe(FramePhase.FrameEnd, Save);
    });
}
