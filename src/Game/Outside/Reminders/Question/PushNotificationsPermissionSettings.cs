using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>When the player is asked whether reminders may come, and what a yes is worth.</summary>
public sealed class PushNotificationsPermissionSettings : DataAsset
{
    [Authored] private TemplateReference _windowTemplate = new();
    [Authored] private TokenAmountById _reward = new((int)TokenId.Crystal, 100);

    /// <summary>In levels won.</summary>
    [Authored] private int _unlockLevel = 19;

    /// <summary>Levels to win after each question until the next. After the last one nobody is asked any more.</summary>
    [Authored] private List<int> _retryWinThresholds = [500, 1000, 2000];

    public TemplateReference WindowTemplate => _windowTemplate;

    public TokenAmountById Reward => _reward;

    public int UnlockLevel => _unlockLevel;

    public IReadOnlyList<int> RetryWinThresholds => _retryWinThresholds;

    public int MaxPromptShows => _retryWinThresholds.Count + 1;
}

/// <param name="IsRewardAvailable">The first yes is rewarded.</param>
public sealed record PushNotificationsPermissionWindowData(TokenAmountById Reward, bool IsRewardAvailable);
