using Engine.UI;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Somebody in the list of people. Who is still unknown is only a shadow.</summary>
public sealed class CharacterView : Component
{
    [Authored] private CharacterId _characterId = default;
    [Authored] private CharacterLockedView _characterLockedView = null!;
    [Authored] private CharacterUnlockedView _characterUnlockedView = null!;
    [Authored] private Button _selectButton = null!;

    private int _id;

    /// <summary>Both are told with the place in the list.</summary>
    public event Action<int>? OnUnlockedCharacterViewClicked;

    public event Action<int>? OnLockedCharacterViewClicked;

    public int CharacterId => (int)_characterId;

    public bool IsLocked { get; private set; } = true;

    public CharacterInfo? CharacterInfo { get; private set; }

    /// <param name="id">The place in the list.</param>
    /// <param name="info">None for somebody about whom there is nothing to know.</param>
    public void Init(int id, CharacterInfo? info)
    {
        (_id, CharacterInfo) = (id, info);
        IsLocked = info is not { IsCharacterLocked: false };
        if (info is null)
            return;
        _characterLockedView.SceneObject.SetActive(IsLocked);
        if (IsLocked)
            _characterLockedView.SetLockedCharacterIcon(info.LockedCharacterIcon);
        else
            _characterUnlockedView.Initialize(info);
        _characterUnlockedView.SceneObject.SetActive(!IsLocked);
    }

    public void SetSelectedState(bool isSelected) => _characterUnlockedView.SetState(isSelected);

    public void HideNewNotification(float delay) => _characterUnlockedView.HideNewNotification(delay);

    protected override void OnWake() => _selectButton.Clicked += () => (IsLocked ? OnLockedCharacterViewClicked : OnUnlockedCharacterViewClicked)?.Invoke(_id);
}

public sealed class CharacterLockedView : Component
{
    [Authored] private Image _lockedCharacterIcon = null!;

    public void SetLockedCharacterIcon(Sprite? icon) => _lockedCharacterIcon.Sprite = icon;
}

public sealed class CharacterUnlockedView : Component
{
    [Authored] private SceneObject _selectedView = null!;
    [Authored] private SceneObject _unselectedView = null!;
    [Authored] private Text _selectedCharacterName = null!;
    [Authored] private Text _unselectedCharacterName = null!;
    [Authored] private NewBadge _notification = null!;
    [Authored] private Image _characterIcon = null!;

    public void Initialize(CharacterInfo info)
    {
        _characterIcon.Sprite = info.CharacterIcon;
        _selectedCharacterName.Value = _unselectedCharacterName.Value = info.CharacterName;
        _notification.Show(info.NewFacts.Count > 0);
    }

    public void SetState(bool isSelected)
    {
        _selectedView.SetActive(isSelected);
        _unselectedView.SetActive(!isSelected);
    }

    public void HideNewNotification(float delay) => _notification.Hide(delay);
}
