using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Quests;

/// <summary>Who gives a goal.</summary>
public interface IQuestGiverInfo
{
    QuestGiverTypeIdPair QuestGiverTypeIdPair { get; }

    /// <summary>What the windows of the goal's levels show with it.</summary>
    IAssetReference<SceneObject>? QuestGiverObjectData { get; }

    /// <summary>On the map.</summary>
    Vector3 Position { get; set; }
}
