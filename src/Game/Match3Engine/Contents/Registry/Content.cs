using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Makes every object of the field from its template, and takes it back.</summary>
public sealed partial class Content(
    IMatch3Module match3Module,
    IMatch3SessionInfoModule sessionInfoModule,
    ILevelSelectors levelSelectors,
    ILevelsChart levelsChart,
    IMatch3ResourcesProvider match3ResourceProvider,
    IInstantiator instantiator,
    IAssets assetsModule,
    IContentConfig contentConfig,
    IContentRemoteConfig contentRemoteConfig,
    BaseMatch3SceneSubmodule sceneSubmodule,
    ISideCharacterQuestsLauncher sideCharacterQuestsLauncher) : IInitializable, IDisposable
{
    public const int MAX_SLOTS_COUNT = 99;

    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    /// <summary>An instance of the template, or none for an unknown name.</summary>
    public T? GetItem<T>(string name) where T : class => throw new NotImplementedException();

    /// <summary>The template itself.</summary>
    public T? GetTemplate<T>(string name) where T : class => throw new NotImplementedException();

    public T? GetTemplate<T>(Func<T, bool>? condition = null) where T : class => throw new NotImplementedException();

    public List<T> GetTemplateList<T>(Func<T, bool>? condition = null) where T : class => throw new NotImplementedException();

    /// <summary>A new live instance.</summary>
    public T Emit<T>(T reference) where T : ILiveContent => throw new NotImplementedException();

    public T? Emit<T>(string name) where T : ILiveContent => throw new NotImplementedException();

    public T EmitEffect<T>(T template, Transform? parent) where T : IEffect => throw new NotImplementedException();

    public T EmitEffect<T>(T template, Transform? parent, Vector3 position) where T : IEffect => throw new NotImplementedException();

    public T EmitEffectAndPlay<T>(T template, Transform? parent) where T : IEffect => throw new NotImplementedException();

    public T EmitEffectAndPlay<T>(T template, Transform? parent, Vector3 position) where T : IEffect => throw new NotImplementedException();

    public void PushInPool(SceneObject sceneObject) => throw new NotImplementedException();

    /// <summary>The pool forgets the instance.</summary>
    public void RemoveFromPool(ILiveContent liveContent) => throw new NotImplementedException();

    public bool IsExistSpawnPoolForObject(ILiveContent liveContent) => throw new NotImplementedException();

    /// <summary>An entry of the catalogue.</summary>
    public sealed class Item
    {
        [Authored] public string path = "";
        [Authored] public SceneObject? item = null;

        public Item()
        {
        }

        public Item(SceneObject item) => this.item = item;
    }
}
