using Orvat.DeveVudodad.City;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Names the giver of a goal in content.</summary>
public interface IQuestGiverIdProvider
{
    QuestGiverTypeIdPair QuestGiverTypeIdPair { get; }
}

public sealed class CharacterQuestGiverProvider : IQuestGiverIdProvider
{
    [Authored] private CharacterId _characterId = default;

    public QuestGiverTypeIdPair QuestGiverTypeIdPair => new(QuestGiverType.Character, (int)_characterId);
}

public sealed class CityObjectQuestGiverProvider : IQuestGiverIdProvider
{
    [Authored] private CityObjectId _cityObjectId = default;

    public QuestGiverTypeIdPair QuestGiverTypeIdPair => new(QuestGiverType.CityObject, (int)_cityObjectId);
}

/// <summary>A giver that is there only for the goal.</summary>
public sealed class TemporaryObjectQuestGiverProvider : IQuestGiverIdProvider
{
    [Authored] private TemporaryObjectId _temporaryObjectId = default;
    [Authored, CopyPositionFromTransform] private Vector3 _position = default;
    [Authored] private AssetReference<SceneObject>? _questGiverObjectData = null;

    public QuestGiverTypeIdPair QuestGiverTypeIdPair => new(QuestGiverType.TemporaryObject, (int)_temporaryObjectId);

    /// <summary>On the map.</summary>
    public Vector3 Position => _position;

    public IAssetReference<SceneObject>? QuestGiverObjectData => _questGiverObjectData;
}
