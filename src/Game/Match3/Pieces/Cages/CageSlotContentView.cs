/*
 * Drives a cage's floor, one of two sets of animals and the front as if they were one view.
 * OnSetupByContentInfo has to come first: it picks the set, shows its container, hides the other
 * and fills Animals, which AllViews puts between floor and front. Calls such as OnViewCreate go to
 * each part through ForEach, while hits and layer changes treat the animals apart, by the count in
 * _layer.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A cage's floor, its animals and its front.</summary>
public sealed class CageSlotContentView : BaseSlotContentView
{
    [Authored] private SlotContentSkeletalMultilayerView _cageFloor = null!;
    [Authored] private SceneObject _toucansContainer = null!;
    [Authored] private SlotContentSkeletalMultilayerViewWithRandomIdleAnimations[] _toucans = [];
    [Authored] private SceneObject _pangolinsContainer = null!;
    [Authored] private SlotContentSkeletalMultilayerViewWithRandomIdleAnimations[] _pangolins = [];
    [Authored] private SlotContentSkeletalMultilayerView _cageFront = null!;
    /// <summary>
    /// Layers left as the view reckons them: set at setup, lowered by HitAnimals at each hit and
    /// set again by OnChangeLayer.
    /// </summary>
    private int _layer;

    public SlotContentSkeletalMultilayerViewWithRandomIdleAnimations[]? Animals { get; set; }

    public override IEffect? DestroyEffect => _cageFront.DestroyEffect;

    /// <summary>
    /// Built anew at each read. While Animals is null, as before setup, it holds just the floor and
    /// the front.
    /// </summary>
    private IEnumerable<BaseSlotContentView> AllViews => [_cageFloor, .. Animals ?? [], _cageFront];

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        // Without a layer parameter the cage has one layer, so its first hit is already the last.
        _layer = info?.parameters.Find(LevelItemAttributes.LAYER)?.Int ?? 1;
        // The inner pattern matches only a number other than 0, so a missing parameter and 0 both
        // give toucans, and 1 gives pangolins.
        var isToucans = info?.parameters.Find(LevelItemAttributes.VIEW_VARIANT) is not { Int: not 0 };
        _toucansContainer.SetActive(isToucans, "other animals are in the cage");
        _pangolinsContainer.SetActive(!isToucans, "other animals are in the cage");
        Animals = isToucans ? _toucans : _pangolins;
        _cageFloor.OnSetupByContentInfo(slotContent, slot, info);
        foreach (var animal in Animals)
            animal.OnSetup(slotContent, slot);
        _cageFront.OnSetupByContentInfo(slotContent, slot, info);
    }

    public override void OnViewHit(Action? onComplete)
    {
        _cageFloor.OnViewHit(null);
        HitAnimals();
        // Only the front gets onComplete, so the caller isn't called back once for each part.
        _cageFront.OnViewHit(onComplete);
    }

    public override void OnViewHit(float forceDuration, Action? onComplete)
    {
        _cageFloor.OnViewHit(forceDuration, null);
        HitAnimals();
        _cageFront.OnViewHit(forceDuration, onComplete);
    }

    public override void OnChangeLayer(int layer)
    {
        _layer = layer;
        _cageFloor.OnChangeLayer(layer);
        // The animals hear of a change only at the last layer: going from 3 to 2 leaves them out,
        // going from 2 to 1 reaches them.
        if (layer <= 1)
            foreach (var animal in Animals ?? [])
                animal.OnChangeLayer(layer);
        _cageFront.OnChangeLayer(layer);
    }

    public override void OnViewCreate(Action? onComplete) => ForEach(view => view.OnViewCreate(null));

    /// <summary>
    /// Each part has its own callback, which starts that part's idle activity without waiting for
    /// the others.
    /// </summary>
    public override void OnViewIdle(Action? onComplete) => ForEach(view => view.OnViewIdle(() => view.OnViewIdleActivity(null)));

    public override void OnViewClick(Action? onComplete) => ForEach(view => view.OnViewClick(null));

    public override void OnViewDestroy(Action? onComplete) => ForEach(view => view.OnViewDestroy(null));

    public override void OnViewGlitting(Action? onComplete) => ForEach(view => view.OnViewGlitting(null));

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false) => ForEach(view => view.OnViewHintIdle(null));

    public override void OnViewHitAffect(Action? onComplete) => ForEach(view => view.OnViewHitAffect(null));

    public override void OnViewIdleActivity(Action? onComplete) => ForEach(view => view.OnViewIdleActivity(null));

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete) =>
        ForEach(view => view.PlayAnimationByType(animationType, null));

    public override void SetInitialFlipX(bool initialFlipX) => ForEach(view => view.SetInitialFlipX(initialFlipX));

    public override void SetInitialFlipY(bool initialFlipY) => ForEach(view => view.SetInitialFlipY(initialFlipY));

    public override bool IsAnimationPlayed(AnimationType animationType) => _cageFront.IsAnimationPlayed(animationType);

    /// <summary>
    /// The longest hint counts: durations of 1, 1.5 and 1.2 give 1.5. Max has something to work on
    /// even without animals, as the floor and the front are in the list.
    /// </summary>
    public override float GetHintAnimationDuration() => AllViews.Max(view => view.GetHintAnimationDuration());

    public override void ShowView()
    {
        if (Animals is not null)
            ForEach(view => view.ShowView());
    }

    public override void HideView()
    {
        if (Animals is not null)
            ForEach(view => view.HideView());
    }

    private void ForEach(Action<BaseSlotContentView> action)
    {
        foreach (var view in AllViews)
            action(view);
    }

    /// <summary>They are frightened only when the cage goes. The next hit may come before this one has taken its layer.</summary>
    private void HitAnimals()
    {
        foreach (var animal in Animals ?? [])
            if (_layer == 1)
                animal.OnViewHit(null);
            else
                animal.OnViewHitAffect(null);
        // Lowered after the loop, so that all animals see the same count. From 2 layers, the first
        // hit only affects them and leaves 1; a second hit then finds 1 and hits them, even if
        // OnChangeLayer hasn't come yet.
        _layer--;
    }
}
