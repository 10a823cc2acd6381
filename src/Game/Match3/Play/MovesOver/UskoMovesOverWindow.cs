/*
 * Takes a player without moves either back into the level or out of it. OnWake hooks up the
 * buttons and pauses the scene, and SetData fills in price, goals and bonuses and starts the
 * flight of the extra moves. The continue button pays through TryBuyContinue or, if that is
 * refused, opens a shop and tries once more afterwards. The give-up button lets the warnings go
 * first and fails the level when the view has become invisible. _isDecided admits only one of the
 * two outcomes, and _isShopping holds off both buttons while a shop is awaited.
 */
using Engine.UI;
using Orvat.DeveVudodad.HotOffers;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;
using Orvat.HollinOfUsko.Nakama;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Sells further moves when they have run out. Who declines is warned in up to two steps of what goes with the level.</summary>
public sealed partial class UskoMovesOverWindow : FrameworkBehaviour<Match3SceneSubmodule>, IDataConsumer, IPurchasableByCrystalsView
{
    public const string FROM_CLASSIC = "{0}_classic";
    public const string FROM_LEAGUE = "{0}_league";

    private readonly List<UskoExtraBonusItemView> _extraBonusViews = [];

    [Inject] private Match3SceneSubmodule _match3Scene = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private IExtraMovesModule _extraMovesModule = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private TokenSellers _sellers = null!;
    [Inject] private IInput _input = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private Button _continueButton = null!;
    [Authored] private Button _giveUpButton = null!;
    [Authored] private Text _extraMovesText = null!;
    [Authored] private SceneObject _movesIcon = null!;
    [Authored] private Text _priceText = null!;
    [Authored] private Image _priceIcon = null!;

    /// <summary>Shows how little is missing.</summary>
    [Authored] private ContentFactory _sessionGoals = null!;

    [Authored] private SceneObject _extraBonusContainers = null!;
    [Authored] private UskoExtraBonusContainersConfig _extraBonusContainersConfig = null!;

    /// <summary>Moves for those who failed the level often fly in from here.</summary>
    [Authored] private Transform _flyItemStart = null!;
    [Authored] private ExtraMovesFlyItem? _flyItem = null;
    [Authored] private ITweenSequenceData? _flyTween = null;
    [Authored] private ITweenSequenceData? _reactionTween = null;

    /// <summary>Comes with them, and goes with their flight.</summary>
    [Authored] private SceneObject? _startEffect = null;

    /// <summary>Stays where they have arrived.</summary>
    [Authored] private SceneObject? _idleEffect = null;
    [Authored] private Transform? _idleEffectTransform = null;
    [Authored] private ISoundData? _extraMovesSound = null;
    [Authored] private float _delayBeforExtraMovesReaction = 0;

    /// <summary>What premium currency was spent on.</summary>
    [Authored] private string _hardSpendEntryType = "";

    [Authored] private ProgressLostWarning _progressLostWarning = null!;

    private IInitializableView _view = null!;
    private IViewResolvePromise? _viewResolvePromise;
    private IMovePurchaseData? _movePurchaseData;
    private List<ExtraBonusSpawnData>? _cachedExtraBonus;
    private Vector3? _addMovesSpawnPoint;
    /// <summary>
    /// Set when the flight begins or turns out not to be needed; until then ShowExtraMoves leaves
    /// out the moves for fails.
    /// </summary>
    private bool _wasExtraMovesFlyTweenPlayed;
    private bool _isInputDisabled;

    /// <summary>A shop is on its way or open. It comes only some moments after the press.</summary>
    private bool _isShopping;

    /// <summary>The level goes on, or is given up.</summary>
    private bool _isDecided;

    public bool WasAllProgressLostShowed => _progressLostWarning.WasAllProgressLostShowed;

    public int PriceTokenId => _movePurchaseData?.PriceTokenId ?? -1;

    public int PriceInCrystals => _movePurchaseData?.PriceValue ?? 0;

    /// <summary>
    /// An amount equal to the price is enough. Without an offer, or with a token that is not found,
    /// the answer is false.
    /// </summary>
    public bool CanBuyContinue =>
        _movePurchaseData is { } offer && _tokens.GetTokenById(offer.PriceTokenId) is { } token && token.Amount.CurrentValue >= offer.PriceValue;

    private bool IsVisible => _view.State.CurrentValue == ViewState.Visible;

    private int ExtraMovesByFails => _extraMovesModule.GetExtraMovesByFailsCount(_match3Module.CurrentLevelFails);

    /// <summary>
    /// Without purchase data nothing is filled in, and TryBuyContinue will refuse. Where a flight
    /// is due, OnWake must have set _view before, since the flight's wait reads its state.
    /// </summary>
    public void SetData(IDataProvider? dataProvider)
    {
        _viewResolvePromise = dataProvider?.GetData<IViewResolvePromise>();
        _movePurchaseData = dataProvider?.GetData<IMovePurchaseData>();
        if (_movePurchaseData is null)
            return;
        _priceText.Value = $"{_movePurchaseData.PriceValue}";
        // A token that is not found leaves the icon as it was.
        _priceIcon.Sprite = _tokens.GetTokenById(_movePurchaseData.PriceTokenId)?.Icon ?? _priceIcon.Sprite;
        _extraStepAnalyticsData = ExtraMovesByFails + _movePurchaseData.MovesCounts;
        // Where nobody sells the currency, a press would lead nowhere.
        _continueButton.Interactable = CanBuyContinue || _sellers.AreThere(_movePurchaseData.PriceTokenId);
        ShowExtraMoves();
        _sessionGoals.SetData(_match3Module.LevelSession.Value?.Goals ?? []);
        CreateExtraBonuses([.. _movePurchaseData.AdditiveProducts]);
        PlayExtraMovesFlight(ExtraMovesByFails).Forget();
    }

    /// <summary>Pays for the moves and lets the level go on; false when the player has too little.</summary>
    public bool TryBuyContinue(int additionalMoves)
    {
        // Both places are kept from the first attempt, even a refused one, so a second attempt
        // after the shop uses the positions found at the first press.
        _cachedExtraBonus ??= [.. _extraBonusViews.Select(view => view.ExtraBonusSpawnData).OfType<ExtraBonusSpawnData>()];
        var spawnPoint = _addMovesSpawnPoint ??= _extraMovesText.Transform.GetPlaceOnField();
        if (_isDecided || _movePurchaseData is not { } offer || _match3Module.LevelSession.Value is not { } session || !CanBuyContinue)
            return false;
        // Set before the payment, so that a call arriving while it is carried out cannot pay
        // again.
        _isDecided = true;
        // The second continue of level 25, with a ProlongationCount of 1, gives
        // "extra_1_25_classic", or "extra_1_25_league" while the tournament is active.
        var from = string.Format(
            _championsTournament.IsActive ? FROM_LEAGUE : FROM_CLASSIC, $"extra_{session.ProlongationCount}_{session.LevelData.LevelId}");
        // The amount is negative because the price is taken from the player.
        _tokens.CarryOut(_tokens.CreateTransaction(offer.PriceTokenId, -offer.PriceValue, from, false, _hardSpendEntryType, ""), null);
        // With 5 moves in the offer, 2 for fails and no additional ones this is 7. Both the
        // counter and the level get this same sum.
        _extraStepAnalyticsData = additionalMoves + ExtraMovesByFails + offer.MovesCounts;
        // The counter has to wait for the flight before the moves are there.
        _match3Scene.InvokeAddedExtraMoves(_extraStepAnalyticsData, spawnPoint, false, null);
        _match3Scene.SessionContinue(_cachedExtraBonus, _extraStepAnalyticsData);
        return true;
    }

    public void TrySetViewResolvePromiseResult() => _viewResolvePromise?.TrySetResult();

    protected override void OnWake()
    {
        base.OnWake();
        _view = SceneObject.RequireComponent<IInitializableView>();
        _continueButton.Clicked += OnContinueClick;
        _giveUpButton.Clicked += OnGiveUpClick;
        // Held until OnDestroy; giving up ends it earlier, once the level has failed.
        _match3Scene.Pause(true);
    }

    protected override void OnDestroy()
    {
        // The window may go in the middle of the flight, and the input must not wait for the rest
        // of the delay.
        EnableInput();
        _match3Scene.Pause(false);
    }

    /// <summary>Groups come in the order of their first bonus.</summary>
    private void CreateExtraBonuses(List<IExtraBonusData> bonuses)
    {
        _extraBonusContainers.SetActive(bonuses.Count > 0, "no bonus comes with the moves");
        // The size of a group picks its row: three bonuses with the same ContainerNumber take the
        // row for 3.
        foreach (var group in bonuses.GroupBy(bonus => bonus.ContainerNumber))
        {
            // Without a fitting row the whole group gets no views, and TryBuyContinue hands over
            // only bonuses that have one.
            if (_extraBonusContainersConfig.GetUskoExtraBonusContainer(group.Count()) is not { } template)
                continue;
            var container = _instantiator.Create(template, _extraBonusContainers);
            // The row fills its places in the order of the calls, so the bonuses have to be sorted
            // first.
            foreach (var bonus in group.OrderBy(bonus => bonus.PlaceInContainer))
                if (container.AddItem(bonus.ChipId) is { } view)
                    _extraBonusViews.Add(view);
        }
    }

    /// <summary>
    /// With 5 moves in the offer and 2 for fails the text reads "+5" before the flight and "+7"
    /// after it. Needs _movePurchaseData to be set.
    /// </summary>
    private void ShowExtraMoves() =>
        _extraMovesText.Value = $"+{_movePurchaseData!.MovesCounts + (_wasExtraMovesFlyTweenPlayed ? ExtraMovesByFails : 0)}";

    private async ValueTask PlayExtraMovesFlight(int count)
    {
        // With nothing to fly, or nothing to fly it with, the full number is shown at once.
        if (count < 1 || _flyItem is null || _flyTween is null)
        {
            _wasExtraMovesFlyTweenPlayed = true;
            ShowExtraMoves();
            return;
        }
        // Also ends when the window is destroyed before it was ever visible; otherwise the wait
        // would go on without it.
        await Wait.Until(() => IsDestroyed || IsVisible);
        if (IsDestroyed)
            return;
        _wasExtraMovesFlyTweenPlayed = true;
        // Remembers that the input was taken from here, so that EnableInput gives it back once and
        // only then.
        _isInputDisabled = true;
        _input.DisableInput();
        try
        {
            var effect = _startEffect is null ? null : _instantiator.Create(_startEffect, _flyItemStart.SceneObject);
            var item = _instantiator.Create(_flyItem, _flyItemStart.SceneObject);
            item.SetMovesCountText(count);
            // The flight leads from where the new item stands to the text with the moves, both
            // read now that the window is visible.
            if (_flyTween.GetValueObject<TweenStrikeValueFromObject>() is { } ends)
            {
                ends.SetStart(item.Transform.Position);
                ends.SetEnd(_extraMovesText.Transform.Position);
            }
            _flyTween.CreateTweenSequence(item.Transform).OnComplete(() =>
            {
                item.SceneObject.SetActive(false);
                effect?.SetActive(false);
            }).Play(0);
            _sound.PlaySound(_extraMovesSound);
            // Counted from the start of the flight, which is not awaited itself, so the delay has
            // to suit the length of the tween.
            await Wait.Seconds(_delayBeforExtraMovesReaction);
            if (IsDestroyed)
                return;
            _reactionTween?.CreateTweenSequence(_movesIcon.Transform).Play(0);
            if (_idleEffect is not null && _idleEffectTransform is not null)
                _instantiator.Create(_idleEffect, _idleEffectTransform.SceneObject);
            ShowExtraMoves();
        }
        finally
        {
            // Reached after an exception and after the early return, too; the player would
            // otherwise be left without input.
            EnableInput();
        }
    }

    private void EnableInput()
    {
        if (_isInputDisabled)
            _input.EnableInput();
        _isInputDisabled = false;
    }

    private void OnContinueClick()
    {
        // Presses are ignored while the view is coming or going, and while a shop is awaited.
        if (!IsVisible || _isShopping)
            return;
        if (TryBuyContinue(0))
        {
            // Reported before hiding: should that disable the window, OnDisable would report the
            // unknown reason first. OnGiveUpClick keeps the same order.
            ReportExit(COMPLETE_EXIT_REASON);
            _view.Hide();
        }
        else
        {
            // Runs up to its first wait before returning, so _isShopping is already set when the
            // next press comes.
            OpenShop().Forget();
            // Covers shops for other currencies as well; if OnShopOpened has already reported,
            // this one is dropped.
            ReportExit(HARD_BANK_EXIT_REASON);
        }
    }

    /// <summary>The level goes on by itself if the player comes back with enough.</summary>
    private async ValueTask OpenShop()
    {
        _isShopping = true;
        try
        {
            await _sellers.Show(_movePurchaseData!.PriceTokenId, () => CanBuyContinue);
        }
        finally
        {
            // Cleared even if the shop fails with an exception, or both buttons would stay dead.
            _isShopping = false;
        }
        // The window may have been destroyed while the shop was open. Coming back with too little
        // leaves it as it was, ready for another press.
        if (!IsDestroyed && TryBuyContinue(0))
            TrySetViewResolvePromiseResult();
    }

    private void OnGiveUpClick()
    {
        // The warning is asked for last, so that a press ignored for another reason does not use
        // one up. When it answers true, the press is spent on it and the level is not given up
        // yet.
        if (!IsVisible || _isShopping || _isDecided || _progressLostWarning.TryWarn())
            return;
        _isDecided = true;
        _match3Scene.InvokeExitLevel();
        ReportExit(EXIT_EXIT_REASON);
        // The window may be gone by then, so nothing here may depend on it.
        var scene = _match3Scene;
        // Subscribed before Hide, so the change cannot be missed. It is not tied to the window's
        // life as the subscription in OnStart is, and Take(1) lets the level fail only once.
        _view.State.Where(state => state == ViewState.Invisible).Take(1).Subscribe(_ =>
        {
            scene.FailLevel(isFailByNoMoreMoves: true);
            scene.Pause(false);
        });
        _view.Hide();
    }
}
