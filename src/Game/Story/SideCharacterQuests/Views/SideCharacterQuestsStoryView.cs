using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Hangs up all pictures of one story, whether they were won or not.</summary>
public sealed class SideCharacterQuestsStoryView : FrameworkBehaviour<IAssets>
{
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private SideCharacterQuestsResourcesProvider _resources = null!;

    [Authored] private CharacterId _characterId = default;
    [Authored] private string _questId = "";
    [Authored] private SceneObject _storyContainer = null!;

    protected override void OnStart()
    {
        foreach (var picture in _assets.GetAsset(_resources.StoryViewsProvider)!.GetStoryViewReferences((int)_characterId, _questId) ?? [])
            _instantiator.Create(_assets.GetAsset(picture)!, _storyContainer);
    }
}
