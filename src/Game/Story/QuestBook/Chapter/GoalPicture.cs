using Engine.UI;
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.City;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Shows what a goal is to build, or the person who asks. Where there is no picture of that, the image keeps its own.</summary>
public sealed class GoalPicture : FrameworkBehaviour<ICharacters>, IDataConsumer<GoalCardInitializationData>
{
    [Inject] private ICharacters _characters = null!;
    [Inject] private IAssets _assets = null!;

    [Authored] private Image _image = null!;
    [Authored] private Dictionary<CityObjectId, Sprite> _picturesByCityObject = [];
    [Authored] private Dictionary<TemporaryObjectId, Sprite> _picturesByTemporaryObject = [];

    /// <summary>Portraits are larger than the card's frame.</summary>
    [Authored] private float _portraitScale = 1;

    public bool HasPictureOf(int cityObjectId) => _picturesByCityObject.ContainsKey((CityObjectId)cityObjectId);

    public void SetData(GoalCardInitializationData data) => Show(data.Goal);

    public void Show(Goal goal)
    {
        var giver = goal.QuestGiverInfo?.QuestGiverTypeIdPair;
        if (giver is { Type: QuestGiverType.CityObject, Id: var id } && _picturesByCityObject.TryGetValue((CityObjectId)id, out var picture))
            _image.Sprite = picture;
        else if (giver is { Type: QuestGiverType.TemporaryObject, Id: var thing } && _picturesByTemporaryObject.TryGetValue((TemporaryObjectId)thing, out var placed))
            _image.Sprite = placed;
        else if (giver is { Type: QuestGiverType.Character, Id: var person } && goal.QuestGiverEmotionData is { } asking
            && _characters.GetCharacterPortraitAssetReference((CharacterId)person, asking.Emotion) is { } portrait)
            ShowPortrait(_assets.GetAsset(portrait)!);
    }

    private void ShowPortrait(SceneObject template)
    {
        _image.Enabled = false;
        template.Create(_image.SceneObject).Transform.LocalScale = new Vector3(_portraitScale, _portraitScale, 1);
    }
}
