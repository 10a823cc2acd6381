using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Has all who and what stands in the city read beside the frames, before its scene wakes and asks for everybody at once.</summary>
public sealed class CityReadAhead(
    IScenes scenes, CityModule city, CityResourcesProvider objects, ICharactersControlMechanism people, CharactersResourcesProvider figures) : IInitializable, IDisposable
{
    public void Initialize() => scenes.OnSceneUnload += ReadNext;

    public void Dispose() => scenes.OnSceneUnload -= ReadNext;

    private void ReadNext()
    {
        if (scenes.LoadingSceneData is not { } next || !next.Equals(city.CitySceneLoadData?.SceneData))
            return;
        IEnumerable<IAssetReference?> wanted =
        [
            .. city.InstantiatedCityObjects.Where(objects.CheckId).Select(id => objects.GetCityObjectConfigById(id).AssetReference),
            .. people.ActiveCharacters.Select(figures.GetCharacterTemplate),
        ];
        Engine.Assets.ReadAhead([.. wanted.OfType<IAssetReference>().Select(reference => reference.AssetId)]).Forget();
    }
}
