using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>Nobody yet, but they live where the levels are.</summary>
public sealed class RoadGiver(LevelsRoadConfig config) : IQuestGiverInfo
{
    public QuestGiverTypeIdPair QuestGiverTypeIdPair => default;

    public IAssetReference<SceneObject>? QuestGiverObjectData => config.Background;

    public Vector3 Position { get; set; }
}
