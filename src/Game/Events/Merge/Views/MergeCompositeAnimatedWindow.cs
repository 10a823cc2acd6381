using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.LiveOps;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>
/// The player can't leave while something is shown, and once all shelves are full something becomes of the last parcels. Others may hide the window at any time.
/// </summary>
public sealed class MergeCompositeAnimatedWindow : CompositeAnimatedWindow
{
    [Inject] private IMergeAnalyticsLogger _analyticsLogger = null!;
    [Inject] private IMergeCollection _mergeCollection = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;
    [Inject] private IMergeRewards _mergeRewards = null!;
    [Inject] private ITokens _tokens = null!;

    [Authored] private TokensConvert _tokensConvert = null!;

    protected override void OnStart() => _analyticsLogger.StartDlg();

    protected override void OnDestroy()
    {
        _analyticsLogger.CloseDlg();
        base.OnDestroy();
    }

    protected override void OnCloseButtonClickHandler()
    {
        if (!_mergeInput.IsInputEnabled)
            return;
        if (_mergeCollection.IsAllCollectionsCompleted())
            HideWithTokenConvertAsync().Forget();
        else
            Hide();
    }

    private async Task HideWithTokenConvertAsync()
    {
        using (_mergeInput.HoldInput())
        {
            var amount = _tokens.GetTokenById((int)TokenId.Merge)!.Amount.CurrentValue;
            if (_mergeRewards.ConvertTokens() is { } reward)
                await _tokensConvert.ShowAsync(amount, reward, DestroyToken);
        }
        Hide();
    }
}
