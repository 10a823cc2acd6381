using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Input.Impl;

public sealed record CityCameraStartPositionByQuest
{
    public QuestId QuestId { get; init; }

    public Vector3 Position { get; init; }
}

/// <summary>Where the city's camera starts, and how near it goes to what it shows.</summary>
public sealed class UskoCityCameraConfig : DataAsset
{
    [Authored] private List<CityCameraStartPositionByQuest> _cameraStartPositions = [];

    [Authored] public float CityObjectCameraZoom { get; private set; } = 14;

    [Authored] public ISceneData? CityCameraSceneData { get; private set; }

    [Authored] public Dictionary<ISceneData, ICityCameraStartPositionGetterData> CameraPositionByPreviousScene { get; private set; } = [];

    public CityCameraStartPositionByQuest? GetCityCameraStartPositionByQuest(int questId) =>
        _cameraStartPositions.Find(position => (int)position.QuestId == questId);
}
