using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The interface of a running level: its panels come with the field, make way for windows and go with the session.</summary>
public sealed partial class Match3SceneSubmodule
{
    private const int NoBooster = -1;
    private const ScreenSide AllSides = ScreenSide.Left | ScreenSide.Right | ScreenSide.Top | ScreenSide.Bottom;

    private readonly ReactiveProperty<int> _selectedBoosterId = new(NoBooster);
    private readonly List<IBoosterButton> _boosterButtons = [];
    private IGuiItem? _boosterPanel;
    private IGuiItem? _hudPanel;
    private bool _destroyLevelUiInProgress;
    private IDisposable? _currentGuiItemSubscription;
    private IView? _noAvailableMoves;

    /// <summary>Told with the number of moves, where they fly from, whether the level just starts, and whom to call when they have landed.</summary>
    public event Action<int, Vector3, bool, Action?>? OnAddedExtraMoves;

    public event Action<bool>? OnSetActiveClickDisablers;

    public override bool IsBoosterSelected => _selectedBoosterId.Value > NoBooster;

    public ReadOnlyReactiveProperty<int> SelectedBoosterId => _selectedBoosterId;

    public ReactiveProperty<bool> IsHudDragAndDropAllowed { get; } = new(false);

    /// <summary>Where the counters of the goals are.</summary>
    public List<Transform> GoalCountersTransforms { get; } = [];

    public IGuiItem? BoosterPanel => _boosterPanel;

    public IGuiItem? HudPanel => _hudPanel;

    public IEnumerable<IBoosterButton> BoosterButtons => _boosterButtons.Where(button => button.Exists());

    public bool IsClear => _boosterPanel is null && _hudPanel is null && _comboPanel is null;

    public bool IsLevelUiClear() => IsClear && !_destroyLevelUiInProgress;

    public void SelectBooster(int boosterId) => _selectedBoosterId.Value = boosterId;

    public void CancelSelectBooster() => _selectedBoosterId.Value = NoBooster;

    public override void AddBoosterButton(IBoosterButton button)
    {
        _boosterButtons.Add(button);
        _boosterButtons.RemoveAll(existing => !existing.Exists());
    }

    public override void DeactivateAllBoosterButtons()
    {
        foreach (var button in _boosterButtons)
            if (button.Exists())
                button.Deactivate();
    }

    public void InvokeAddedExtraMoves(int countMoves, Vector3 fromPosition, bool isLevelStart, Action? onComplete)
    {
        // Where nobody shows them, the moves are there at once.
        if (OnAddedExtraMoves is { } show)
            show(countMoves, fromPosition, isLevelStart, onComplete);
        else
            onComplete?.Invoke();
    }

    public void InvokeSetActiveClickDisablers(bool isActive) => OnSetActiveClickDisablers?.Invoke(isActive);

    public ValueTask ShowBoosterPanel() => ShowView(_boosterPanel);

    public ValueTask ShowHudPanel() => ShowView(_hudPanel);

    public async ValueTask HideBoosterPanel(bool needRemoveAfterHiding)
    {
        await HideView(_boosterPanel, needRemoveAfterHiding);
        if (needRemoveAfterHiding)
            _boosterPanel = null;
    }

    public async ValueTask HideHudPanel(bool needRemoveAfterHiding)
    {
        await HideView(_hudPanel, needRemoveAfterHiding);
        if (needRemoveAfterHiding)
            _hudPanel = null;
    }

    /// <summary>Takes everything away at once.</summary>
    public void ForceDestroyUI()
    {
        foreach (var panel in (IView?[])[_hudPanel, _boosterPanel, _comboPanel])
            if (panel is not null)
                Gui.RemoveView(panel);
        _hudPanel = _boosterPanel = null;
        _comboPanel = null;
    }

    /// <summary>Tells the player that no move is left. The field is shuffled once the message goes.</summary>
    public override void InvokeNeedShuffle()
    {
        if (resourcesProvider.NoAvailableSwapsPopup.AssetId.Length == 0)
            return;
        if (_noAvailableMoves is not null)
            Gui.RemoveView(_noAvailableMoves);
        var message = (IGuiItem)Gui.ShowView(assets.GetAsset(resourcesProvider.NoAvailableSwapsPopup)!, (int)LayersId.PopUp);
        _noAvailableMoves = message;
        message.State.Where(state => state == ViewState.Hiding).Take(1).Subscribe(_ => InvokeNoAvailableMovesHidden());
    }

    protected override void OnLevelCreateHandler()
    {
        base.OnLevelCreateHandler();
        SyncGoals();
        CreatePanels();
        SubscribeToCounters();
        _isFinalBlastStarted = false;
        Match3Module.UnlockNoAmuletBoostersByRequirements(null);
        ShowHudAsync().Forget();
    }

    protected override async ValueTask DestroyLevelUi()
    {
        if (IsClear)
            return;
        if (_destroyLevelUiInProgress)
        {
            await Wait.While(() => _destroyLevelUiInProgress);
            return;
        }
        _destroyLevelUiInProgress = true;
        try
        {
            await Task.WhenAll(HideBoosterPanel(true).AsTask(), HideHudPanel(true).AsTask(), HideView(_comboPanel, false).AsTask());
            _comboPanel = null;
            await base.DestroyLevelUi();
        }
        finally
        {
            _destroyLevelUiInProgress = false;
        }
    }

    private static async ValueTask ShowView(IGuiItem? view)
    {
        if (view is not null)
            await view.ShowAsync(false);
    }

    private async ValueTask HideView(IGuiItem? view, bool needRemoveAfterHiding)
    {
        if (view is null)
            return;
        view.Hide();
        await Wait.Until(() => view.State.CurrentValue == ViewState.Invisible);
        if (needRemoveAfterHiding)
            Gui.RemoveView(view);
    }

    private async ValueTask ShowHudAsync()
    {
        await Task.WhenAll(ShowHudPanel().AsTask(), ShowBoosterPanel().AsTask());
        InvokeOnShowHud();
    }

    private async ValueTask ShowHudForDesign()
    {
        await DestroyLevelUi();
        CreatePanels();
        Match3Module.UnlockNoAmuletBoostersByRequirements(null);
        ShowHudPanel().Forget();
        ShowBoosterPanel().Forget();
    }

    private void ShowHudWithoutPreviewPanel()
    {
        OnLevelCreate -= ShowHudWithoutPreviewPanel;
        ShowHudForDesign().Forget();
    }

    private void CreatePanels()
    {
        _hudPanel ??= CreatePanel(resourcesProvider.M3HudPanel, resourcesProvider.M3HudPanelSafeArea);
        _boosterPanel ??= CreatePanel(resourcesProvider.BoosterPanel, resourcesProvider.BoosterPanelSafeArea);
    }

    /// <summary>None where content has no such panel.</summary>
    private IGuiItem? CreatePanel(IAssetReference<SceneObject> panel, IAssetReference<SceneObject> safeAreaPanel)
    {
        var isCut = safeAreaPanel.AssetId.Length > 0 && Gui.IsSafeScreenViewState(AllSides, default);
        var reference = isCut ? safeAreaPanel : panel;
        return reference.AssetId.Length > 0 ? Gui.CreateView(assets.GetAsset(reference)!, (int)LayersId.HUD) : null;
    }

    /// <summary>Windows have the screen for themselves, but for the one that ends the level.</summary>
    private void OnCurrentGuiItemChanged(IGuiItem? item)
    {
        if (IsExitingFromLevel || SessionInfoModule.CurrentSessionInfo?.rule.OrNone() is not { } rule || rule.Mode.CurrentValue == PlayingMode.YouLose
            || (item is AbstractView view && view.Template == _levelCompletePanel))
            return;
        if (item is not null)
        {
            HideBoosterPanel(false).Forget();
            HideHudPanel(false).Forget();
        }
        else
        {
            ShowBoosterPanel().Forget();
            ShowHudPanel().Forget();
        }
    }
}
