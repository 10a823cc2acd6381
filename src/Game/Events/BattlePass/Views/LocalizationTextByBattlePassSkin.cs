using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Localization.Impl;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>A text that goes with the skin of the running pass, or of one that it is told of.</summary>
public sealed class LocalizationTextByBattlePassSkin : LocalizationText
{
    [Inject] private ILiveOpsActionLauncher _liveOpsActionsLauncher = null!;

    [Authored] private List<LocaleKeyBySkin> _localKeysByBattlePassSkin = [];

    public void SetLocaleKeyByBattlePass(BattlePassAction action) => UpdateLocaleKey(GetLocalKeyBySkin(action.Skin.SkinType));

    public string GetLocalKeyBySkin(string skinType)
    {
        if (_localKeysByBattlePassSkin.Find(key => key.SkinType == skinType) is { } found)
            return found.LocaleKey;
        Log.Exception(new KeyNotFoundException($"#LocalizationTextByBattlePassSkin# Cannot find skin {skinType} in _localKeysByBattlePassSkin!"));
        return LocaleKey;
    }

    protected override void SetLocaleKeyOnAwake()
    {
        if (_liveOpsActionsLauncher.GetLaunchedLiveOpsAction<BattlePassAction>() is { } pass)
            SetLocaleKeyByBattlePass(pass);
        else
            base.SetLocaleKeyOnAwake();
    }
}
