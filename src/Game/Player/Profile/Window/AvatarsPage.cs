using Engine.UI;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>All avatars of a catalogue, a shelf for each rarity: first those that the player has, then the others.</summary>
public sealed class AvatarsPage : FrameworkBehaviour<UserProfileModule>
{
    [Inject] private UserProfileModule _profile = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ChaptersController _chapters = null!;
    [Inject] private AvatarsVisualConditionsChecker _visualConditions = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private AvatarType _avatarType = AvatarType.Levels;
    [Authored] private Text? _leftCounter = null;
    [Authored] private Text? _rightCounter = null;
    [Authored, LocalizationKey] private string _leftCounterKey = "";
    [Authored, LocalizationKey] private string _rightCounterKey = "";
    [Authored] private Transform _commonContainer = null!;
    [Authored] private Transform _rareContainer = null!;
    [Authored] private Transform _legendaryContainer = null!;
    [Authored] private ScrollView _scrollRect = null!;
    [Authored] private ScrollViewAvatarSkin _cellTemplate = null!;

    /// <summary>Stands on the tab while something is new.</summary>
    [Authored] private SceneObject _notification = null!;

    private readonly List<ScrollViewAvatarSkin> _cells = [];

    private IUserProfileSavePart Save => _saveStateProvider.UserProfileSave;

    public void Initialize()
    {
        var (left, right) = _avatarType switch
        {
            AvatarType.Levels => (Save.CompletedLevelsIncludeAllTournaments, Save.FirstTryWins),
            AvatarType.Quests => (_chapters.CompletedChaptersIds.Count, Save.FirstTryGoals),
            AvatarType.WeeklyTournament => (Save.CollectedUskanCupScore, Save.UskanCupsWins),
            AvatarType.DailyTournament => (Save.CollectedDailyTournamentsScore, Save.DailyTournamentWins),
            _ => (0, 0),
        };
        if (_leftCounter is not null)
            _leftCounter.Value = _localization.Format(_leftCounterKey, left);
        if (_rightCounter is not null)
            _rightCounter.Value = _localization.Format(_rightCounterKey, right);
        var avatars = _profile.GetAvatarsByType(_avatarType).ToLookup(avatar => ScrollViewAvatarSkin.IsLocked(Save, avatar.AvatarId));
        foreach (var avatar in avatars[false].Concat(avatars[true].Where(avatar => _visualConditions.NeedDraw(avatar.AvatarId, avatar.Condition.Type))))
        {
            var cell = _instantiator.Create(_cellTemplate, GetContainer(avatar.Rarity).SceneObject);
            cell.SetData(avatar);
            _cells.Add(cell);
        }
        _notification.SetActive(_cells.Exists(cell => Save.IsAvatarReadyForUnlock(cell.AvatarId)));
    }

    /// <summary>What is new is still marked as such, though it counts as seen from now on.</summary>
    public void Show()
    {
        foreach (var cell in _cells)
            cell.ChangeState();
        _profile.UnlockAvatars(_cells.Select(cell => cell.AvatarId));
    }

    public void Leave() => _notification.SetActive(false);

    protected override void OnEnable() => _scrollRect.VerticalNormalizedPosition = 1;

    private Transform GetContainer(AvatarsRarity rarity) => rarity switch
    {
        AvatarsRarity.Legendary => _legendaryContainer,
        AvatarsRarity.Rare => _rareContainer,
        _ => _commonContainer,
    };
}
