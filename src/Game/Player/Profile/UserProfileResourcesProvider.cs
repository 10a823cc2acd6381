using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>From when on the player has a face, and which ones there are.</summary>
public sealed class UserProfileResourcesProvider : DataAsset
{
    [Authored] private int _startedLevel = 0;
    [Authored] private string _defaultAvatarId = "";
    [Authored] private AssetReference<SceneObject> _userProfileWindowReference = new();
    [Authored] private bool _isTutorEnabled = true;
    [Authored] private CutsceneDataStruct _userProfileTutorial = new();
    [Authored] private AssetReference<SceneObject> _userSettingsWindowReference = new();
    [Authored] private AssetReference<SceneObject> _newAvatarNotice = new();
    [Authored] private AvatarsResourcesProvider _levelsAvatars = null!;
    [Authored] private AvatarsResourcesProvider _questsAvatars = null!;
    [Authored] private AvatarsResourcesProvider _weeklyTournamentAvatars = null!;
    [Authored] private AvatarsResourcesProvider _dailyTournamentAvatars = null!;
    [Authored] private AvatarsResourcesProvider _specialAvatars = null!;

    /// <summary>The stage of the game.</summary>
    public int StartedLevel => _startedLevel;

    /// <summary>Every new player has it.</summary>
    public string DefaultAvatarId => _defaultAvatarId;

    /// <summary>Shows the player their own face.</summary>
    public ICutsceneData UserProfileTutorial => _userProfileTutorial;

    /// <summary>Whether there is a lesson at all.</summary>
    public bool IsTutorEnabled => _isTutorEnabled;

    public IAssetReference<SceneObject> UserProfileWindowReference => _userProfileWindowReference;

    /// <summary>Asks for a name and nothing else.</summary>
    public IAssetReference<SceneObject> UserSettingsWindowReference => _userSettingsWindowReference;

    public IAssetReference<SceneObject> NewAvatarNotice => _newAvatarNotice;

    public IReadOnlyList<AvatarData> GetAvatarsByType(AvatarType type) => type switch
    {
        AvatarType.Levels => _levelsAvatars,
        AvatarType.Quests => _questsAvatars,
        AvatarType.WeeklyTournament => _weeklyTournamentAvatars,
        AvatarType.DailyTournament => _dailyTournamentAvatars,
        AvatarType.Special => _specialAvatars,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    } is { } catalogue ? catalogue.Avatars : [];
}
