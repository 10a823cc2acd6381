using Engine.Graphs;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

public sealed class DailyQuestResourcesProvider : DataAsset
{
    [Authored] private List<DailyQuestResources> _resources = [];

    public DailyQuestResources? GetResources(string actionName)
    {
        var resources = _resources.Find(resources => resources.ActionName == actionName);
        if (resources is null)
            Log.Exception(new KeyNotFoundException($"#DailyQuestResourcesProvider# No resources found for action {actionName}"));
        return resources;
    }
}

/// <summary>What belongs to one daily quest of the calendar.</summary>
public sealed class DailyQuestResources
{
    [Authored] private string _actionName = "";
    [Authored] private DocumentReference<DailyQuestConfig> _config = new();
    [Authored] private AssetReference<DailyQuestViewResources> _viewResources = new();
    [Authored] private AssetReference<Graph> _tutorial = new();

    public string ActionName => _actionName;

    public DocumentReference<DailyQuestConfig> Config => _config;

    public IAssetReference<DailyQuestViewResources> ViewResources => _viewResources;

    public IAssetReference<Graph> Tutorial => _tutorial;
}

/// <summary>What it looks like.</summary>
public sealed class DailyQuestViewResources : DataAsset
{
    [Authored] private AssetReference<SceneObject> _window = new();
    [Authored] private AssetReference<SceneObject> _autoCollectWindow = new();
    [Authored] private AssetReference<SceneObject> _hudIcon = new();
    [Authored] private AssetReference<SceneObject> _levelStartHudIcon = new();
    [Authored] private List<TaskViewData> _tasks = [];
    [Authored] private List<Sprite> _stepTokens = [];

    public IAssetReference<SceneObject> Window => _window;

    /// <summary>Shows what was taken for the player.</summary>
    public IAssetReference<SceneObject> AutoCollectWindow => _autoCollectWindow;

    public IAssetReference<SceneObject> HudIcon => _hudIcon;

    /// <summary>Beside the window from which levels start.</summary>
    public IAssetReference<SceneObject> LevelStartHudIcon => _levelStartHudIcon;

    /// <summary>Fly into the chest of their step.</summary>
    public IReadOnlyList<Sprite> StepTokens => _stepTokens;

    public TaskViewData? GetTaskViewData(string taskName) => _tasks.Find(task => task.TaskName == taskName);
}

public sealed class TaskViewData
{
    [Authored] private string _taskName = "";
    [Authored] private Sprite? _sprite = null;
    [Authored] private string _textKey = "";
    [Authored] private string _eventTextKey = "";
    [Authored] private string _hintKey = "";

    public string TaskName => _taskName;

    public Sprite? Sprite => _sprite;

    /// <summary>With a place for the number.</summary>
    public string TextKey => _textKey;

    /// <summary>The same with the name of the event, where the task knows it.</summary>
    public string EventTextKey => _eventTextKey;

    public string HintKey => _hintKey;
}
