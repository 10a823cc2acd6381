using Engine.Graphs;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

public sealed class LavaQuestResources : DataAsset
{
    [Authored] private AssetReference<LavaQuestConfigProvider> _configProvider = new();
    [Authored] private AssetReference<SceneObject> _mainWindow = new();
    [Authored] private AssetReference<SceneObject> _startWindow = new();
    [Authored] private AssetReference<SceneObject> _playersLobbyWindow = new();
    [Authored] private AssetReference<SceneObject> _hudIcon = new();
    [Authored] private AssetReference<SceneObject> _levelStartHudIcon = new();
    [Authored] private SceneObject _brokenRunNotice = null!;
    [Authored] private SceneObject _lavaPlayerTemplate = null!;
    [Authored] private Sprite? _progressLostIconSprite = null;
    [Authored] private AssetReference<Graph> _tutorialCutscene = new();

    /// <summary>Whether a run may only begin with a network. The others come from this computer.</summary>
    [Authored] private bool _isInternetNeeded = true;

    public IAssetReference<LavaQuestConfigProvider> ConfigProvider => _configProvider;

    public IAssetReference<SceneObject> MainWindow => _mainWindow;

    public IAssetReference<SceneObject> StartWindow => _startWindow;

    public IAssetReference<SceneObject> PlayersLobbyWindow => _playersLobbyWindow;

    public IAssetReference<SceneObject> HudIcon => _hudIcon;

    public IAssetReference<SceneObject> LevelStartHudIcon => _levelStartHudIcon;

    /// <summary>Time ran out while the player was on the way.</summary>
    public SceneObject BrokenRunNotice => _brokenRunNotice;

    public SceneObject LavaPlayerTemplate => _lavaPlayerTemplate;

    public Sprite? ProgressLostIconSprite => _progressLostIconSprite;

    public IAssetReference<Graph> TutorialCutscene => _tutorialCutscene;

    public bool IsInternetNeeded => _isInternetNeeded;
}

/// <summary>Balances by the toggle's variant.</summary>
public sealed class LavaQuestConfigProvider : DataAsset
{
    [Authored] private Dictionary<string, DocumentReference<LavaQuestConfig>> _configs = [];

    public IReadOnlyDictionary<string, DocumentReference<LavaQuestConfig>> Configs => _configs;
}
