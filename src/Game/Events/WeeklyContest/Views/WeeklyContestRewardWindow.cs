/*
 * Shows the prize for a place in the contest, in a chest or without one. SetData picks the chest
 * by the place and decides whether it counts as open from the start. From then on each tap goes
 * through OnTap, which either starts OpenChest or hides the window, depending on _isChestOpen. The
 * HUD is put under manual control as soon as goods are to be seen, and given back on closing or
 * destruction.
 */
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>What a place has brought. The first tap opens the chest, the next one behind that closes the window.</summary>
public sealed class WeeklyContestRewardWindow : Component, IDataConsumer, ITournamentWindow
{
    [Inject] private ILocalization _localization = null!;
    [Inject(Optional = true)] private HudController? _hudController = null;

    [Authored] private ChestSkeletalView _chest = null!;

    /// <summary>What lay in it.</summary>
    [Authored] private SceneObject _goods = null!;
    [Authored] private float _secondsUntilGoods = 0.45f;
    [Authored] private Button _button = null!;
    [Authored] private Text _buttonText = null!;
    [Authored] private string _openLocalKey = "";
    [Authored] private string _closeLocalKey = "";
    [Authored] private Text _stageText = null!;
    [Authored] private string _stageTextLocalKey = "";
    [Authored] private Dictionary<int, TokensChestType> _chestTypesByPlace = [];
    [Authored] private HudState _hudStateAfterOpeningChest = null!;

    /// <summary>
    /// Together with _isHiding it makes OnTap deaf while something is under way; without it a
    /// second tap would start OpenChest again during the wait.
    /// </summary>
    private bool _isOpening;
    private bool _isChestOpen;
    private bool _isHiding;

    public event Action? OnShowRewards;

    public bool IsComplete => true;

    public void SetData(IDataProvider? dataProvider)
    {
        // Without prize data the texts and the chest stay as they were authored.
        if (dataProvider?.GetData<WeeklyContestRewardForPlaceData>() is not { } prize)
            return;
        _stageText.Value = _localization.Format(_stageTextLocalKey, prize.Place);
        // A place that isn't in the dictionary gets the enum's zero value instead of an exception.
        var chestType = _chestTypesByPlace.GetValueOrDefault(prize.Place);
        // A prize without a chest counts as already opened, so the goods are seen at once and the
        // first tap closes the window.
        _isChestOpen = chestType == TokensChestType.NonChest;
        _chest.SceneObject.SetActive(!_isChestOpen);
        _chest.SetSkin(chestType);
        ShowGoods();
    }

    protected override void OnWake()
    {
        _button.Clicked += OnTap;
        // A release outside the window does the same as the button, so it opens the chest first as
        // well.
        SceneObject.RequireComponent<GuiFocus>().OnOuterReleased += OnTap;
    }

    protected override void OnStart()
    {
        // With a chest the counters wait for OpenChest. Without one that method isn't run, so they
        // are shown from here.
        if (!_isChestOpen)
            return;
        // What needs no chest lies in its place, and flies to its counter all the same.
        _goods.Transform.LocalPosition = _goods.Transform.LocalPosition with { Y = _chest.Transform.LocalPosition.Y };
        ShowCounters();
    }

    /// <summary>However the window was closed.</summary>
    protected override void OnDestroy() => _hudController.OrNone()?.DisableManualControl();

    private void OnTap()
    {
        if (_isOpening || _isHiding)
            return;
        // Raised at each tap that gets through, so a window with a chest raises it at the opening
        // and again at the closing.
        OnShowRewards?.Invoke();
        if (!_isChestOpen)
        {
            OpenChest().Quietly().Forget();
            return;
        }
        _isHiding = true;
        GetComponent<IView>()!.Hide();
        _hudController?.DisableManualControl();
    }

    private async ValueTask OpenChest()
    {
        _isOpening = true;
        ShowCounters();
        _chest.PlayOpenAnimation();
        // The token ends the wait when the window is destroyed, so ShowGoods doesn't touch objects
        // that are gone.
        await Wait.Seconds(_secondsUntilGoods, cancellation: DestroyToken);
        (_isOpening, _isChestOpen) = (false, true);
        ShowGoods();
    }

    private void ShowCounters() => _hudController?.SetupManualControlHudState(_hudStateAfterOpeningChest);

    private void ShowGoods()
    {
        _goods.SetActive(_isChestOpen);
        _buttonText.Value = _localization.GetText(_isChestOpen ? _closeLocalKey : _openLocalKey);
    }
}
