using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>The feast for four full shelves.</summary>
public sealed class MergeFinalRewardPlayer : Component
{
    [Inject] private IMergeCollection _mergeCollection = null!;
    [Inject] private IMergeAnalyticsLogger _analyticsLogger = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private SceneObject _windowReward = null!;
    [Authored] private ISoundData? _showAnimationSoundData = null;
    [Authored] private TabsSwitcher _tabsSwitcher = null!;

    /// <summary>Once all shelves are full. They are before the player's eyes afterwards.</summary>
    public async Task ShowRewardAsync()
    {
        if (IsDestroyed || !_mergeCollection.IsAllCollectionsCompleted())
            return;
        if (_showAnimationSoundData is not null)
            _sound.PlaySound(_showAnimationSoundData);
        _analyticsLogger.OpenFinalReward();
        await _viewStack.ShowModalView(new ViewData(_windowReward, LayersId.Main));
        if (!IsDestroyed)
            _tabsSwitcher.ShowCollection();
    }
}
