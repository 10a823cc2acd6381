using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The names by which drawables are sorted first, from the back to the front. Content holds them as "sorting-layers".</summary>
public sealed class SortingLayers : DataAsset
{
    private const string AssetId = "sorting-layers";

    private static readonly Dictionary<string, int> Places = [];
    private static bool _isRead;

    public List<string> Names { get; set; } = [];

    /// <summary>Unnamed drawables count as the layer "Default", or as the backmost where there is none.</summary>
    public static int PlaceOf(string name)
    {
        if (!_isRead)
            Read();
        return Places.TryGetValue(name.Length == 0 ? "Default" : name, out var place) ? place : 0;
    }

    /// <summary>Empty where there is no such place.</summary>
    public static string NameOf(int place)
    {
        if (!_isRead)
            Read();
        return Places.FirstOrDefault(layer => layer.Value == place).Key ?? "";
    }

    private static void Read()
    {
        _isRead = true;
        if (!Assets.Contains(AssetId) || Assets.Load<SortingLayers>(AssetId) is not { } layers)
            return;
        for (var i = 0; i < layers.Names.Count; i++)
            Places[layers.Names[i]] = i;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(static () =>
    {
        Places.Clear();
        _isRead = false;
    });
}
