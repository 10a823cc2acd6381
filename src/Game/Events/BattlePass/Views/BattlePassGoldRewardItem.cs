using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>A gift of the gold track. A lock hangs on it until the player has that. The first one leads there, the others tell what they hold.</summary>
public sealed class BattlePassGoldRewardItem : BattlePassRewardItem
{
    [Authored] private LockSkeletonView _lockSkeleton = null!;
    [Authored] private Button _lockButton = null!;

    private bool _isUnlocked;
    private bool _isPurchaseWindowShown;

    protected override bool IsLocked => !_isUnlocked;

    /// <param name="isImmediate">For whoever has seen it before.</param>
    public void Unlock(bool isImmediate)
    {
        if (_isUnlocked)
            return;
        _isUnlocked = true;
        _lockSkeleton.PlayUnlockAnimation(isImmediate);
        Refresh();
    }

    protected override void Refresh()
    {
        base.Refresh();
        _lockButton.SceneObject.SetActive(IsLocked && Pass.Track.IsFirstGoldenBundle(Bundle));
    }

    protected override string GetHintKey() => IsLocked ? "pass_gold_locked" : base.GetHintKey();

    protected override void OnWake()
    {
        base.OnWake();
        _lockButton.Clicked += ShowPurchaseWindow;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _lockButton.Clicked -= ShowPurchaseWindow;
    }

    private void ShowPurchaseWindow()
    {
        if (!_isPurchaseWindowShown && !Pass.IsTimerFinished)
            ShowPurchaseWindowAsync().Forget();
    }

    private async Task ShowPurchaseWindowAsync()
    {
        _isPurchaseWindowShown = true;
        await Pass.ShowWindowAsync(new OfferWindowAnalyticsData("dlg_event", "dlg_event"), needWaitForViewStackRelease: false, hidePreviousView: false, LayersId.Windows);
        _isPurchaseWindowShown = false;
    }
}
