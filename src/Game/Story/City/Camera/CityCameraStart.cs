using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Quests;

namespace Orvat.HollinOfUsko.Input.Impl;

/// <summary>Says where the city's camera starts for a player who comes from a certain scene.</summary>
public interface ICityCameraStartPositionGetter : IDisposable
{
    CityCameraStartPositionData? GetStartCameraPositionData();
}

/// <summary>Authored; its class decides which getter it makes.</summary>
public interface ICityCameraStartPositionGetterData;

public sealed record CityCameraStartPositionData
{
    public Vector3 Position { get; init; }

    /// <summary>How high what stands there reaches, with the bubble over it. All of it is shown.</summary>
    public float Height { get; init; }

    public float Zoom { get; init; }

    public Rect View => new(Position.X - Height / 2, Position.Y, Height, Height);
}

/// <summary>One place for all who come this way.</summary>
public sealed class CityCameraStartPositionGetterData : ICityCameraStartPositionGetterData
{
    [Authored] public CityCameraStartPositionData Data { get; private set; } = new();
}

/// <summary>The place of whoever gave the goal that was just played.</summary>
public sealed class CityCameraStartPositionByCityObjectGetterData : ICityCameraStartPositionGetterData
{
    [Authored] public float Height { get; private set; }

    [Authored] public bool UseCustomZoom { get; private set; }

    [Authored] public float Zoom { get; private set; }
}

public sealed class CityCameraStartPositionGetter(CityCameraStartPositionGetterData data) : ICityCameraStartPositionGetter
{
    public CityCameraStartPositionData GetStartCameraPositionData() => data.Data;

    public void Dispose()
    {
    }
}

public sealed class CityCameraStartPositionByCityObjectGetter : ICityCameraStartPositionGetter
{
    private readonly CityCameraStartPositionByCityObjectGetterData _data;
    private readonly IQuests _quests;
    private readonly ILevelSelectors _levelSelectors;
    private readonly UskoCityCameraConfig _config;
    private bool _isQuestCompleted;

    public CityCameraStartPositionByCityObjectGetter(
        CityCameraStartPositionByCityObjectGetterData data, IQuests quests, ILevelSelectors levelSelectors, UskoCityCameraConfig config)
    {
        _data = data;
        _quests = quests;
        _levelSelectors = levelSelectors;
        _config = config;
        quests.OnQuestCompleted += OnQuestCompleted;
    }

    /// <summary>None for the first return after a quest: its end is shown elsewhere.</summary>
    public CityCameraStartPositionData? GetStartCameraPositionData()
    {
        if (_isQuestCompleted)
        {
            _isQuestCompleted = false;
            return null;
        }
        return _levelSelectors.CurrentStartedLevelGoal?.QuestGiverInfo is { } giver
            ? new CityCameraStartPositionData { Position = giver.Position, Height = _data.Height, Zoom = _data.UseCustomZoom ? _data.Zoom : _config.CityObjectCameraZoom }
            : null;
    }

    public void Dispose() => _quests.OnQuestCompleted -= OnQuestCompleted;

    private void OnQuestCompleted(IQuest quest) => _isQuestCompleted = true;
}
