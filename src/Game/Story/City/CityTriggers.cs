using Orvat.DeveVudodad.GameProgress;
using Orvat.Framework;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Chooses the scene that is the city from now on.</summary>
public sealed class SetCurrentCitySceneTrigger : IEventProgressTriggerWithDataProvider, ILastCompletedProgressTrigger
{
    [Authored] private ISceneLoadData? _citySceneLoadData = null;

    private DataProvider? _dataProvider;

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.SetCityLoadSceneData;

    public DataProvider DataProvider => _dataProvider ??= new DataProvider(_citySceneLoadData);
}

/// <summary>Chooses where the city's camera starts.</summary>
public sealed class UpdateCameraViewTrigger(CameraStateSettings? settings) : IEventProgressTriggerWithDataProvider, ILastCompletedProgressTrigger
{
    [Authored] private CameraStateSettings? _cameraStateSettings = settings;

    private DataProvider? _dataProvider;

    public UpdateCameraViewTrigger()
        : this(null)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.UpdateCameraState;

    public DataProvider DataProvider => _dataProvider ??= new DataProvider(_cameraStateSettings);
}

/// <summary>Chooses how far the city's camera goes.</summary>
public sealed class UpdateCameraBorderTrigger(CameraBorderStateSettings? settings) : IEventProgressTriggerWithDataProvider, ILastCompletedProgressTrigger
{
    [Authored] private CameraBorderStateSettings? _cameraBorderSettings = settings;

    private DataProvider? _dataProvider;

    public UpdateCameraBorderTrigger()
        : this(null)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.UpdateCameraBorderState;

    public DataProvider DataProvider => _dataProvider ??= new DataProvider(_cameraBorderSettings);
}

/// <summary>Brings objects to a certain level, whatever theirs was.</summary>
public sealed class UpgradeCityObjectToStateTrigger(List<CityObjectStateSettings> settings) : IEventProgressTriggerWithDataProvider
{
    [Authored] private List<CityObjectStateSettings> _cityObjectsStateSettings = settings;

    private DataProvider? _dataProvider;

    public UpgradeCityObjectToStateTrigger()
        : this([])
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.UpgradeCityObjectToState;

    public DataProvider DataProvider => _dataProvider ??= new DataProvider(_cityObjectsStateSettings);
}

public sealed record CameraStateSettings : ICameraStateSettings
{
    public Rect View { get; init; }

    public Vector3 Position { get; init; }

    public Vector3 Rotation { get; init; }

    public bool AffectCameraSize { get; init; }

    public float CameraSize { get; init; }
}

public sealed record CameraBorderStateSettings : ICameraBorderStateSettings
{
    public Rect CameraBorder { get; init; }

    public float MaxCameraSize { get; init; }
}

public sealed class CityObjectStateSettings
{
    [Authored] private bool _useName = false;
    [Authored] private CityObjectId _cityObjectId = default;
    [Authored] private string _name = "";
    [Authored] private int _stateId = 0;

    public int CityObjectId
    {
        get
        {
            if (!_useName)
                return (int)_cityObjectId;
            if (Enum.TryParse<CityObjectId>(_name, out var id))
                return (int)id;
            Log.Error($"[CityObjectStateSettings] Unknown city object name: {_name}");
            return (int)_cityObjectId;
        }
    }

    public int StateId => _stateId;
}
