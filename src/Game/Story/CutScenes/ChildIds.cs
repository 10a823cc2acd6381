using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.CutScenes;

/// <summary>Names the parts of an object that scenes may move or stop, however deep they lie in it.</summary>
public sealed class ChildIds : Component
{
    [Authored] private Dictionary<string, SceneObject> _childIdsDictionary = [];

    public SceneObject? GetSceneObjectById(string id)
    {
        if (_childIdsDictionary.TryGetValue(id, out var child))
            return child;
        Log.Warning($"ChildIdsDictionary doesn't contain key: {id}");
        return null;
    }
}

/// <summary>Texts that a scene has ready for its graphs.</summary>
public sealed class LocalizationList : FrameworkBehaviour<ILocalization>
{
    [Inject] private ILocalization _localization = null!;

    /// <summary>Their keys.</summary>
    [Authored] private List<string> _list = [];

    public IReadOnlyList<string> GetAllIds() => _list;

    public string GetValueById(string id) => _localization.GetText(id);
}
