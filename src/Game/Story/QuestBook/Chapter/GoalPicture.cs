using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Shows on a goal's card what is to be built. Where there is no picture of that, the card keeps its own.</summary>
public sealed class GoalPicture : Component, IDataConsumer<GoalCardInitializationData>
{
    [Authored] private Image _image = null!;
    [Authored] private Dictionary<CityObjectId, Sprite> _picturesByCityObject = [];

    public bool HasPictureOf(int cityObjectId) => _picturesByCityObject.ContainsKey((CityObjectId)cityObjectId);

    public void SetData(GoalCardInitializationData data)
    {
        if (data.Goal.QuestGiverInfo?.QuestGiverTypeIdPair is { Type: QuestGiverType.CityObject, Id: var id }
            && _picturesByCityObject.TryGetValue((CityObjectId)id, out var picture))
            _image.Sprite = picture;
    }
}
