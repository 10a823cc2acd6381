using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Comes with the first amulet. Until then its window is smaller: nobody is greeted by a row of padlocks.</summary>
public sealed class AmuletsRow : FrameworkBehaviour<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;

    [Authored] private List<SceneObject> _parts = [];
    [Authored] private List<int> _amulets = [];

    /// <summary>Which gets smaller on upright screens.</summary>
    [Authored] private UIRotator _window = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (_amulets.Exists(_match3Module.IsBoosterUnlocked))
            return;
        _parts.ForEach(part => part.SetActive(false));
        _window.SetPortrait();
        ((RectTransform)_window.Transform).SizeDelta -= new Vector2(0, ((RectTransform)Transform).SizeDelta.Y);
        _window.SavePortrait();
        _window.UpdateRects(SimpleScreenOrientation.GetSimpleScreenOrientation(SimpleScreenOrientation.GetScreenOrientation()));
    }
}
