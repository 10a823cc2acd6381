using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>A person who asks for something.</summary>
public sealed class CharacterQuestGiverInfo(CharacterQuestGiverProvider provider, QuestsResourcesProvider resources) : IQuestGiverInfo
{
    public QuestGiverTypeIdPair QuestGiverTypeIdPair => provider.QuestGiverTypeIdPair;

    public IAssetReference<SceneObject>? QuestGiverObjectData => resources.GetQuestGiverObjectDataForCharacter(QuestGiverTypeIdPair.Id);

    public Vector3 Position { get; set; }
}

/// <summary>A thing in the city that needs hands.</summary>
public sealed class CityObjectQuestGiverInfo(CityObjectQuestGiverProvider provider, QuestsResourcesProvider resources) : IQuestGiverInfo
{
    public QuestGiverTypeIdPair QuestGiverTypeIdPair => provider.QuestGiverTypeIdPair;

    public IAssetReference<SceneObject>? QuestGiverObjectData => resources.GetQuestGiverObjectDataForCityObject(QuestGiverTypeIdPair.Id);

    public Vector3 Position { get; set; }
}

/// <summary>A giver that stays where content puts it.</summary>
public sealed class TemporaryObjectQuestGiverInfo(TemporaryObjectQuestGiverProvider provider, IAssetReference<SceneObject>? questGiverObjectData)
    : IQuestGiverInfo
{
    public QuestGiverTypeIdPair QuestGiverTypeIdPair => provider.QuestGiverTypeIdPair;

    public IAssetReference<SceneObject>? QuestGiverObjectData => questGiverObjectData;

    public Vector3 Position
    {
        get => provider.Position;
        set => Log.Error("Not implemented for this type of Quest Giver Info");
    }
}

public sealed class TemporaryObjectQuestGiverFactory(QuestsResourcesProvider resources) : IFactory<IQuestGiverIdProvider, IQuestGiverInfo>
{
    public IQuestGiverInfo Create(IQuestGiverIdProvider provider) => provider is TemporaryObjectQuestGiverProvider temporary
        ? new TemporaryObjectQuestGiverInfo(
            temporary,
            temporary.QuestGiverObjectData is { AssetId.Length: > 0 } own ? own : resources.GetQuestGiverObjectDataById(temporary.QuestGiverTypeIdPair.Id))
        : throw new ArgumentException(
            $"Wrong type of param {provider.GetType().Name} but {nameof(TemporaryObjectQuestGiverProvider)} required");
}
