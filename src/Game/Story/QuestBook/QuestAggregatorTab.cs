using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>A tab of the quest book. Its badge says that there is something new behind it, and goes for good when the player has seen that.</summary>
public abstract class QuestAggregatorTab : FrameworkBehaviour<QuestsModule>
{
    [Authored] private Image _icon = null!;
    [Authored] private NewBadge _notification = null!;

    /// <summary>Belongs to a tab that can be opened.</summary>
    [Authored] private SceneObject _unselectedIcon = null!;
    [Authored] private SceneObject _lockIndicator = null!;
    [Authored] private SceneObject _activityIndicator = null!;

    /// <summary>Of the icon while the tab is selected.</summary>
    [Authored] private float _scalingModifier = 1;
    [Authored] private bool _defaultLockedState = false;
    [Authored] private float _notificationHideDelay = 2;

    private int _tabId;

    public event Action<int>? OnTabClick;

    public bool IsLocked { get; protected set; }

    public void Init(int tabId)
    {
        _tabId = tabId;
        SetInitNotificationState();
        InitLockedState();
        _unselectedIcon.SetActive(!IsLocked);
    }

    public void UpdateViewState(bool isSelected)
    {
        _icon.Transform.LocalScale = Vector3.One * (isSelected ? _scalingModifier : 1);
        _activityIndicator.SetActive(isSelected);
        _lockIndicator.SetActive(IsLocked);
    }

    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.RequireComponent<Button>().Clicked += () => OnTabClick?.Invoke(_tabId);
    }

    protected virtual void InitLockedState() => IsLocked = _defaultLockedState;

    protected virtual bool NeedShowNotification() => false;

    protected virtual void SetInitNotificationState() => _notification.Show(NeedShowNotification());

    protected void HideNotificationWithDelayIfNeed()
    {
        if (!NeedShowNotification())
            _notification.Hide(_notificationHideDelay);
    }
}
