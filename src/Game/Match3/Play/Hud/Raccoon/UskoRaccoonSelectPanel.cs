using Orvat.DeveVudodad.Match3;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows one thing while a booster is locked and another one from then on.</summary>
public sealed class UskoRaccoonSelectPanel : FrameworkBehaviour<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Authored, Match3BoosterId] private int _boosterId = 0;
    [Authored] private SceneObject _interactiveObject = null!;
    [Authored] private SceneObject _footprintObject = null!;

    protected override void OnStart()
    {
        _match3Module.OnBoosterUnlockStateChanged += OnUnlockStateChanged;
        Show(_match3Module.IsBoosterUnlocked(_boosterId));
    }

    protected override void OnDestroy() => _match3Module.OnBoosterUnlockStateChanged -= OnUnlockStateChanged;

    private void OnUnlockStateChanged(int boosterId, bool isUnlocked)
    {
        if (boosterId == _boosterId)
            Show(isUnlocked);
    }

    private void Show(bool isUnlocked)
    {
        _interactiveObject.SetActive(isUnlocked);
        _footprintObject.SetActive(!isUnlocked);
    }
}
