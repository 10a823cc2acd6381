using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>The market's icon, to which the parcels of a won level fly.</summary>
public sealed class MergeHudElement : BaseLiveOpsHudElementWithReplenishAnimation
{
    [Inject] private IMergeRewardForLevelGiver _levelGiver = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private ISoundData? _soundData = null;

    public override bool NeedShowReplenishAnimation() => _levelGiver.NeedShowReplenishAnimation;

    protected override int GetReplenishAmount() => _levelGiver.GetLastAddedTokens();

    protected override int DefaultTokensAmount() => _levelGiver.GetDefaultTokensToAdd();

    protected override void ResetReplenishData() => _levelGiver.MarkReplenishAnimationAsShown();

    protected override void PlaySoundEffect()
    {
        if (_soundData is not null)
            _sound.PlaySound(_soundData);
    }
}

/// <summary>Counts the parcels that wait to be opened, without those that are still on their way to the icon.</summary>
public sealed class MergeNotifier : LiveOpsActionsNotifier
{
    [Inject] private IMergeRewardForLevelGiver _levelGiver = null!;
    [Inject] private ITokens _tokens = null!;

    protected override bool IsDefaultNotification(out int amount)
    {
        amount = _tokens.GetTokenById((int)TokenId.Merge)!.Amount.CurrentValue
            - (_levelGiver.NeedShowReplenishAnimation ? _levelGiver.GetLastAddedTokens() : 0);
        return amount > 0;
    }
}
