/*
 * Each component enters its scene object in a static dictionary of lists when it wakes and takes
 * it out when destroyed, and the static lookups read those lists.
 */
using System.Runtime.CompilerServices;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Finds objects by the tag they carry.</summary>
public sealed class ObjectTag : Component
{
    private static readonly Dictionary<string, List<SceneObject>> Objects = [];

    [Authored] public string tag = "";

    private string _tag = "";

    /// <summary>
    /// Hands out a new list, so a caller may destroy the objects while looping without disturbing
    /// the registry.
    /// </summary>
    public static List<SceneObject> Get(string tag) => [.. Objects.GetValueOrDefault(tag) ?? []];

    public static SceneObject? GetFirst(string tag) => Objects.GetValueOrDefault(tag)?.FirstOrDefault();

    public static SceneObject? GetRandom(string tag) => Objects.GetValueOrDefault(tag)?.GetRandom();

    public static List<T?> Get<T>(string tag) where T : class => Get(tag).ConvertAll(item => item.GetComponent<T>());

    public static T? GetFirst<T>(string tag) where T : class => GetFirst(tag)?.GetComponent<T>();

    public static T? GetRandom<T>(string tag) where T : class => GetRandom(tag)?.GetComponent<T>();

    protected override void OnWake()
    {
        // The public tag can change later; this copy lets OnDestroy find the list the object was
        // added to.
        _tag = tag;
        Objects.GetAndAdd(tag).Add(SceneObject);
    }

    protected override void OnDestroy() => Objects[_tag].Remove(SceneObject);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Objects.Clear);
}
