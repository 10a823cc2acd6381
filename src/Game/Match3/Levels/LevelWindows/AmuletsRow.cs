using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Comes with the first amulet. Until then its window is smaller: nobody is greeted by a row of padlocks.</summary>
public sealed class AmuletsRow : FrameworkBehaviour<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private IBoosterBalancePart _balance = null!;
    [Inject] private ILevelsChart _levelsChart = null!;

    [Authored] private List<SceneObject> _parts = [];
    [Authored] private List<int> _amulets = [];

    /// <summary>Gets smaller on upright screens.</summary>
    [Authored] private UIRotator _window = null!;

    /// <summary>Moves up into the gap on wide ones.</summary>
    [Authored] private UIRotator _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        // The first one presents itself only once its window is there.
        if (_amulets.Exists(id => _match3Module.IsBoosterUnlocked(id) || _levelsChart.MainGameStage.CurrentValue >= _balance.GetBalanceItemById(id).UnlockStage))
            return;
        _parts.ForEach(part => part.SetActive(false));
        _window.SetPortrait();
        ((RectTransform)_window.Transform).SizeDelta -= new Vector2(0, ((RectTransform)Transform).SizeDelta.Y);
        _window.SavePortrait();
        _button.SetPortrait();
        _button.SetLandscape();
        var button = (RectTransform)_button.Transform;
        button.AnchorMin = button.AnchorMax = new Vector2(button.AnchorMin.X, 0.5f);
        button.AnchoredPosition = new Vector2(button.AnchoredPosition.X, 0);
        _button.SaveLandscape();
        var orientation = SimpleScreenOrientation.GetSimpleScreenOrientation(SimpleScreenOrientation.GetScreenOrientation());
        _window.UpdateRects(orientation);
        _button.UpdateRects(orientation);
    }
}
