using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Localization.Impl;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>A text that goes with the skin of the running pass. A skin without one has the usual text.</summary>
public sealed class LocalizationTextByBattlePassSkin : LocalizationText
{
    [Inject] private ILiveOpsActionLauncher _liveOpsActionsLauncher = null!;

    [Authored] private List<LocaleKeyBySkin> _localKeysByBattlePassSkin = [];

    protected override void SetLocaleKeyOnAwake()
    {
        var skin = _liveOpsActionsLauncher.GetLaunchedLiveOpsAction<BattlePassAction>()?.Skin.SkinType;
        UpdateLocaleKey(_localKeysByBattlePassSkin.Find(key => key.SkinType == skin)?.LocaleKey ?? LocaleKey);
    }
}
