using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Nakama;

/// <summary>The league's windows and scenes, and from when on it asks the server for its board.</summary>
public sealed class ChampionsTournamentResourcesProvider : DataAsset
{
    [Authored] private AssetReference<SceneObject> _playChampionsTournamentWindow = new();
    [Authored] private AssetReference<SceneObject> _levelStartChampionsTournamentWindow = new();
    [Authored] private AssetReference<SceneObject> _levelExitChampionsTournamentWindow = new();
    [Authored] private AssetReference<SceneObject>? _questBackground = null;

    /// <summary>The stage of the game.</summary>
    [Authored] public int LevelToEnableJoinToTournament { get; private set; }

    [Authored] public ISoundData? LeaderboardJingleSound { get; private set; }

    [Authored] public AssetReferenceCutsceneDataStruct LobbyTournamentCutsceneData { get; private set; } = new();

    [Authored] public AssetReferenceCutsceneDataStruct FirstStartTournamentCutsceneData { get; private set; } = new();

    [Authored] public AssetReferenceCutsceneDataStruct StartTournamentCutsceneData { get; private set; } = new();

    [Authored] public AssetReferenceCutsceneDataStruct CompleteTournamentCutsceneData { get; private set; } = new();

    // While a quest waits for its day, these take the place of the three before.
    [Authored] public AssetReferenceCutsceneDataStruct FirstStartTournamentCutsceneDataWithQuestTimer { get; private set; } = new();

    [Authored] public AssetReferenceCutsceneDataStruct StartTournamentCutsceneDataWithQuestTimer { get; private set; } = new();

    [Authored] public AssetReferenceCutsceneDataStruct CompleteTournamentCutsceneDataWithQuestTimer { get; private set; } = new();

    /// <summary>The board.</summary>
    public IAssetReference<SceneObject> PlayChampionsTournamentWindow => _playChampionsTournamentWindow;

    public IAssetReference<SceneObject> LevelStartChampionsTournamentWindow => _levelStartChampionsTournamentWindow;

    public IAssetReference<SceneObject> LevelExitChampionsTournamentWindow => _levelExitChampionsTournamentWindow;

    /// <summary>Where the league's levels are played.</summary>
    public IAssetReference<SceneObject>? QuestBackground => _questBackground;
}

/// <summary>What the league changes in the city.</summary>
public sealed class ChampionsTournamentTriggersConfig : DataAsset
{
    /// <summary>While it runs.</summary>
    [Authored] public List<IProgressTrigger> ActiveTriggers { get; private set; } = [];

    /// <summary>Once it has run.</summary>
    [Authored] public List<IProgressTrigger> InactiveTriggers { get; private set; } = [];
}
