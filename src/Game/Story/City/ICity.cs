using Orvat.Framework;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.City;

/// <summary>The story's city, as others see it.</summary>
public interface ICity : IModule
{
    /// <summary>The interface's layer for what floats over the city.</summary>
    int CityLayer { get; }

    ICameraStateSettings? CameraStateSettings { get; }

    ICameraBorderStateSettings? CameraBorderSettings { get; }

    ISceneLoadData? CitySceneLoadData { get; }

    /// <summary>The player touches something in the city that has a quest.</summary>
    event Action OnCityObjectWithQuestTouchEvent;

    /// <summary>Builds the whole city anew from what was reached, and shows all that waits.</summary>
    void ResetTriggers();

    /// <summary>An object that stands there already goes back by a level, until a scene builds it.</summary>
    void BuildAgain(int cityObjectId);

    /// <summary>What the story has taken away stands there once more, until the player has seen how it goes.</summary>
    void TakeAwayAgain(int cityObjectId);

    /// <summary>Shows all that waits to be built or opened, without a scene for it.</summary>
    void UpgradeCityObjects();
}

/// <summary>Opens the scene in which the player is at home.</summary>
public interface ICitySceneController
{
    ISceneLoadData? CitySceneLoadData { get; }

    /// <summary>The story has gone on, and home begins anew as soon as no window is open. Until then nobody there knows of it.</summary>
    bool IsReloadDue { get; set; }

    bool IsCitySceneOpened();

    void LoadCityScene();

    Task LoadCitySceneAsync();

    /// <summary>The step runs between the old scene's end and the new one's load.</summary>
    Task ReloadCityScene(Func<Task>? onUnload);

    event Action OnStartLoadCityScene;

    event Action OnLoadCitySceneComplete;
}

/// <summary>The objects that stand in the open city.</summary>
public interface ICityLayer
{
    SceneObject GetCityObjectById(int id);
}

public interface ICameraStateSettings
{
    /// <summary>What is seen whole between the buttons, in place of a position and size.</summary>
    Rect View { get; }

    Vector3 Position { get; }

    /// <summary>In degrees.</summary>
    Vector3 Rotation { get; }

    bool AffectCameraSize { get; }

    float CameraSize { get; }
}

public interface ICameraBorderStateSettings
{
    Rect CameraBorder { get; }

    float MaxCameraSize { get; }
}
