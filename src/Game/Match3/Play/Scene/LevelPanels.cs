using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The panels of a running level: they come with its field and go with its session.</summary>
public sealed class LevelPanels(Match3ResourcesProvider resourcesProvider, IGui gui, IAssets assets, Match3SceneLoader sceneLoader) : IInitializable, IDisposable
{
    private const ScreenSide AllSides = ScreenSide.Left | ScreenSide.Right | ScreenSide.Top | ScreenSide.Bottom;

    private IGuiItem? _comboPanel;
    private IView? _noAvailableMoves;
    private bool _isBeingRemoved;

    public IGuiItem? BoosterPanel { get; private set; }

    public IGuiItem? HudPanel { get; private set; }

    public bool IsClear => BoosterPanel is null && HudPanel is null && _comboPanel is null;

    public bool IsLevelUiClear() => IsClear && !_isBeingRemoved;

    public void Initialize() => sceneLoader.LevelUiClearCondition = IsLevelUiClear;

    /// <summary>The panels lie on layers that outlive the scene.</summary>
    public void Dispose()
    {
        ForceDestroyUI();
        sceneLoader.LevelUiClearCondition = null;
    }

    public void Create()
    {
        HudPanel ??= CreatePanel(resourcesProvider.M3HudPanel, resourcesProvider.M3HudPanelSafeArea);
        BoosterPanel ??= CreatePanel(resourcesProvider.BoosterPanel, resourcesProvider.BoosterPanelSafeArea);
    }

    public ValueTask ShowBoosterPanel() => ShowView(BoosterPanel);

    public ValueTask ShowHudPanel() => ShowView(HudPanel);

    public async ValueTask HideBoosterPanel(bool needRemoveAfterHiding)
    {
        await HideView(BoosterPanel, needRemoveAfterHiding);
        if (needRemoveAfterHiding)
            BoosterPanel = null;
    }

    public async ValueTask HideHudPanel(bool needRemoveAfterHiding)
    {
        await HideView(HudPanel, needRemoveAfterHiding);
        if (needRemoveAfterHiding)
            HudPanel = null;
    }

    /// <param name="position">Of the bonus that made it a combo.</param>
    public void ShowComboCounter(Vector3 position)
    {
        if (resourcesProvider.ComboCounter is { } counter)
            _comboPanel = (IGuiItem)gui.ShowView(counter, (int)LayersId.PopUp, dataProvider: new DataProvider(position));
    }

    /// <summary>Tells the player that no move is left.</summary>
    /// <param name="onHidden">Called once the message goes.</param>
    public void ShowNoAvailableMoves(Action onHidden)
    {
        if (resourcesProvider.NoAvailableSwapsPopup.AssetId.Length == 0)
            return;
        if (_noAvailableMoves is not null)
            gui.RemoveView(_noAvailableMoves);
        var message = (IGuiItem)gui.ShowView(assets.GetAsset(resourcesProvider.NoAvailableSwapsPopup)!, (int)LayersId.PopUp);
        _noAvailableMoves = message;
        message.State.Where(state => state == ViewState.Hiding).Take(1).Subscribe(_ => onHidden());
    }

    /// <summary>Lets them leave the screen, and ends when they are gone.</summary>
    /// <returns>False where there was nothing to do, or somebody else has done it.</returns>
    public async ValueTask<bool> Remove()
    {
        if (IsClear)
            return false;
        if (_isBeingRemoved)
        {
            await Wait.While(() => _isBeingRemoved);
            return false;
        }
        _isBeingRemoved = true;
        try
        {
            await Task.WhenAll(HideBoosterPanel(true).AsTask(), HideHudPanel(true).AsTask(), HideView(_comboPanel, false).AsTask());
            _comboPanel = null;
            return true;
        }
        finally
        {
            _isBeingRemoved = false;
        }
    }

    /// <summary>Takes everything away at once.</summary>
    public void ForceDestroyUI()
    {
        foreach (var panel in (IView?[])[HudPanel, BoosterPanel, _comboPanel])
            if (panel is not null)
                gui.RemoveView(panel);
        HudPanel = BoosterPanel = _comboPanel = null;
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
        await Wait.Until(() => view.State.CurrentValue == ViewState.Invisible || !view.Instance.Exists());
        if (needRemoveAfterHiding)
            gui.RemoveView(view);
    }

    /// <summary>None where content has no such panel.</summary>
    private IGuiItem? CreatePanel(IAssetReference<SceneObject> panel, IAssetReference<SceneObject> safeAreaPanel)
    {
        var isCut = safeAreaPanel.AssetId.Length > 0 && gui.IsSafeScreenViewState(AllSides, default);
        var reference = isCut ? safeAreaPanel : panel;
        return reference.AssetId.Length > 0 ? gui.CreateView(assets.GetAsset(reference)!, (int)LayersId.HUD) : null;
    }
}
