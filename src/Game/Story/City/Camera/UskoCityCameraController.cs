using Orvat.DeveVudodad.Quests;
using Orvat.Framework.ContainerExtension;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Input.Impl;

public interface IUskoCityCameraController
{
    event Action<Vector3, Action?> OnNeedMoveToPosition;

    /// <summary>How much the camera shows when something in the city is in its middle.</summary>
    float CityObjectStartZoom { get; }

    void MoveToPosition(Vector3 position, Action? onComplete);
}

/// <summary>Decides where the camera is when the city opens, and passes on wishes to move it.</summary>
public sealed class UskoCityCameraController(
    IQuests quests,
    UskoCityCameraConfig config,
    ISaveStateProvider saves,
    IScenes scenes,
    IAbstractFactory<ICityCameraStartPositionGetterData, ICityCameraStartPositionGetter> getters) : IUskoCityCameraController, IInitializable, IDisposable
{
    private readonly Dictionary<ISceneData, ICityCameraStartPositionGetter> _gettersByPreviousScene = [];

    public event Action<Vector3, Action?>? OnNeedMoveToPosition;

    public event Action<CityCameraStartPositionData?>? OnSetStartCameraPositionData;

    public float CityObjectStartZoom => config.CityObjectCameraZoom;

    public bool IsCameraCustomPositionUsed => Save.IsCameraCustomPositionUsed;

    public Vector3 StartCameraPosition => Save.GetCameraPosition();

    public void Initialize()
    {
        quests.OnQuestCompleted += OnQuestCompletedHandler;
        scenes.OnLoadSceneComplete += OnLevelSceneCompleteHandler;
        foreach (var (scene, data) in config.CameraPositionByPreviousScene)
            _gettersByPreviousScene[scene] = getters.Create(data);
    }

    public void Dispose()
    {
        quests.OnQuestCompleted -= OnQuestCompletedHandler;
        scenes.OnLoadSceneComplete -= OnLevelSceneCompleteHandler;
        foreach (var getter in _gettersByPreviousScene.Values)
            getter.Dispose();
    }

    public void MoveToPosition(Vector3 position, Action? onComplete) => OnNeedMoveToPosition?.Invoke(position, onComplete);

    private ICameraSave Save => saves.CameraSave;

    private void OnQuestCompletedHandler(IQuest quest)
    {
        if (config.GetCityCameraStartPositionByQuest(quest.Id) is not { } start)
            return;
        Save.IsCameraCustomPositionUsed = true;
        Save.SetCameraPosition(start.Position);
    }

    private void OnLevelSceneCompleteHandler(ISceneData sceneData)
    {
        if (sceneData == config.CityCameraSceneData && scenes.PreviousSceneData is { } previous)
            OnSetStartCameraPositionData?.Invoke(_gettersByPreviousScene.GetValueOrDefault(previous)?.GetStartCameraPositionData());
    }
}
