namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Finds objects by the tag they carry.</summary>
public sealed class ObjectTag : Component
{
    [Authored] public string tag = "";

    public static List<SceneObject> Get(string tag) => throw new NotImplementedException();

    public static SceneObject? GetFirst(string tag) => throw new NotImplementedException();

    public static SceneObject? GetRandom(string tag) => throw new NotImplementedException();

    public static List<T?> Get<T>(string tag) where T : class => Get(tag).ConvertAll(item => item.GetComponent<T>());

    public static T? GetFirst<T>(string tag) where T : class => GetFirst(tag)?.GetComponent<T>();

    public static T? GetRandom<T>(string tag) where T : class => GetRandom(tag)?.GetComponent<T>();
}
