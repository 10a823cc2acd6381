using System.Globalization;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>The people of the story, and what is known about the one who is selected.</summary>
public sealed class CharactersViewController : FrameworkBehaviour<QuestsModule>
{
    private const string COUNTER_TEXT_TEMPLATE = "{0}/15";

    [Inject] private CharactersFactsController _charactersFactsController = null!;
    [Inject] private IInput _input = null!;

    [Authored] private List<CharacterView> _charactersViews = [];
    [Authored] private Text _characterFullName = null!;
    [Authored] private Text _factsCounter = null!;
    [Authored] private CharacterFactsScrollController _characterFactsScrollController = null!;
    [Authored] private TweenAutoScroller _tweenAutoScroller = null!;
    [Authored] private float _hideNewNotificationDelay = 2;

    private int _currentSelectedCharacterIndex;
    private int _lastUpdatedCharacterIndex;
    private int _knownFactsAmount;
    private bool _isInitialized;

    /// <summary>Told with the character's place in the list.</summary>
    public event Action<int>? OnCharacterViewShown;

    private CharacterView Current => _charactersViews[_currentSelectedCharacterIndex];

    protected override void OnStart()
    {
        _isInitialized = true;
        foreach (var (i, view) in _charactersViews.Index())
        {
            view.Init(i, _charactersFactsController.GetCharacterInfo(view.CharacterId));
            view.OnLockedCharacterViewClicked += ScrollTo;
            view.OnUnlockedCharacterViewClicked += Select;
            view.SetSelectedState(false);
        }
        // A character that the list does not have may be the latest: then it opens on the first whom the player knows.
        _lastUpdatedCharacterIndex = _charactersViews.FindIndex(view => !view.IsLocked && view.CharacterId == _charactersFactsController.LastUpdatedCharacterId);
        if (_lastUpdatedCharacterIndex < 0)
            _lastUpdatedCharacterIndex = Math.Max(0, _charactersViews.FindIndex(view => !view.IsLocked));
        ShowLastUpdated();
        _input.OnSimpleScreenOrientationChange += OnTurned;
    }

    protected override void OnDestroy() => _input.OnSimpleScreenOrientationChange -= OnTurned;

    protected override void OnEnable()
    {
        if (_isInitialized)
            ShowLastUpdated();
    }

    protected override void OnDisable()
    {
        if (!_isInitialized)
            return;
        Current.CharacterInfo?.MoveNewFactsToKnown();
        Current.HideNewNotification(0);
    }

    private void ShowLastUpdated()
    {
        Show(_lastUpdatedCharacterIndex);
        ScrollToCurrentAtFrameEnd().Forget();
    }

    /// <summary>On a wide screen all of them fit, and nothing remembers how far the list was.</summary>
    private void OnTurned(SimpleOrientation orientation) => ScrollToCurrentAtFrameEnd().Forget();

    private async Task ScrollToCurrentAtFrameEnd()
    {
        await Wait.FrameEnd(DestroyToken);
        ScrollTo(_currentSelectedCharacterIndex);
    }

    private void ScrollTo(int index) => _tweenAutoScroller.ScrollVerticalToCenter((RectTransform)_charactersViews[index].Transform);

    private void Select(int index)
    {
        ScrollTo(index);
        if (index != _currentSelectedCharacterIndex)
            Show(index);
    }

    private void Show(int index)
    {
        Current.SetSelectedState(false);
        _currentSelectedCharacterIndex = index;
        if (Current is not { IsLocked: false, CharacterInfo: { } info } view)
            return;
        view.SetSelectedState(true);
        view.HideNewNotification(_hideNewNotificationDelay);
        _characterFullName.Value = info.CharacterFullName;
        SetKnownFactsAmount(info.KnownFacts.Count);
        OnCharacterViewShown?.Invoke(index);
        _characterFactsScrollController.ShowFacts(info, () => SetKnownFactsAmount(_knownFactsAmount + 1));
        _charactersFactsController.MoveNewFactsToKnown(view.CharacterId);
        info.MoveNewFactsToKnown();
    }

    private void SetKnownFactsAmount(int amount)
    {
        _knownFactsAmount = amount;
        _factsCounter.Value = string.Format(CultureInfo.CurrentCulture, COUNTER_TEXT_TEMPLATE, amount);
    }
}
