using Orvat.Framework.Localization.Impl;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>The list of a day and that of a weekend have names of their own.</summary>
public sealed class DailyQuestTitle : LocalizationText
{
    [Inject] private ILiveOpsActionLauncher _launcher = null!;
    [Inject] private LiveOpsResourcesProvider _resources = null!;

    protected override void SetLocaleKeyOnAwake() =>
        UpdateLocaleKey(_launcher.GetLaunchedLiveOpsAction<DailyQuestAction>() is { } action ? _resources.GetActionNameKey(action.ActionId) : LocaleKey);
}
