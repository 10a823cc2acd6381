using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Explains a booster, if the booster is in the state that the hint is about.</summary>
public sealed class BoosterBubbleHint : BubbleHint
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ICommonMatch3Config _commonMatch3Config = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private BoosterHintStateCondition _boosterState = BoosterHintStateCondition.Any;
    [Authored] private BoosterHintFreeCondition _boosterFree = BoosterHintFreeCondition.Any;
    [Authored] private int _booster = 0;

    private bool IsStateConditionMet => _boosterState switch
    {
        BoosterHintStateCondition.BoosterLocked => !_match3Module.IsBoosterUnlocked(_booster),
        BoosterHintStateCondition.BoosterUnlocked => _match3Module.IsBoosterUnlocked(_booster),
        BoosterHintStateCondition.AmuletSelected => _match3Module.IsAmuletSelected(_booster),
        _ => true,
    };

    private bool IsFreeConditionMet => _boosterFree switch
    {
        BoosterHintFreeCondition.Free => IsFree,
        BoosterHintFreeCondition.Paid => !IsFree,
        _ => true,
    };

    private bool IsFree => _match3Module.IsBoosterFree(_booster) || _match3Module.IsBoosterUnlimited(_booster);

    protected override void OnWake()
    {
        base.OnWake();
        var config = _commonMatch3Config.GetBoosterConfig(_booster);
        var key = (_boosterState, _boosterFree) switch
        {
            (BoosterHintStateCondition.BoosterLocked, BoosterHintFreeCondition.Any) => config?.LockHintText,
            (BoosterHintStateCondition.BoosterUnlocked, BoosterHintFreeCondition.Any) => config?.UnlockHintText,
            (BoosterHintStateCondition.AmuletSelected, BoosterHintFreeCondition.Free) => config?.FreeHintText,
            _ => null,
        };
        if (key is not null)
            SetHintText(_localization.GetText(key));
    }

    protected override void ShowBubbleHint()
    {
        if (IsStateConditionMet && IsFreeConditionMet)
            base.ShowBubbleHint();
    }
}

public enum BoosterHintFreeCondition
{
    Any = 0,
    Free = 1,
    Paid = 2,
}

public enum BoosterHintStateCondition
{
    Any = 0,
    BoosterLocked = 1,
    BoosterUnlocked = 2,
    AmuletSelected = 3,
}
