using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Any hit takes the topmost item out.</summary>
public sealed class UskoService : PackedBox
{
    [Authored] private int _startLayer = 1;
    [Authored] private float _changeLayerDuration = 0;

    /// <summary>Seconds between the last hit and the end.</summary>
    [Authored] private float _playDestroyingDelay = 0;

    /// <summary>The lowest first.</summary>
    [Authored] private UskoServiceElementDestroyingData[] _serviceElementsDestroyingData = [];

    [Authored] private ISoundData? _startLayerDestroyingSound = null;
    private BaseSlotContentView[]? _items;

    public override float ChangeLayerDuration => _changeLayerDuration;

    protected override bool IsDelayDestroying => true;

    protected override IReadOnlyList<BaseSlotContentView> Items => _items ??= [.. _serviceElementsDestroyingData.Select(data => data.ServiceElement)];

    public override int GetLayerCount() => _startLayer;

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        foreach (var view in Items.Append(BackgroundBox))
            view.OnSetupByContentInfo(this, slot, info);
    }

    public override void OnChangeLayer(int layer)
    {
        SoundModule.PlaySound(Items.All(IsPresent) ? _startLayerDestroyingSound : _layerDownSound);
        for (var i = Items.Count - 1; i >= 0; i--)
            if (i < layer)
                Items[i].SceneObject.SetActive(true);
            else if (IsPresent(Items[i]))
                TakeOut(Items[i]);
    }

    /// <summary>What the next hit takes out. False when that has no look of its own.</summary>
    public bool TryGetNextLayerServiceElementDestroyingData(out UskoServiceElementDestroyingData data)
    {
        var hasNext = Layer > 0 && Layer <= _serviceElementsDestroyingData.Length;
        data = hasNext ? _serviceElementsDestroyingData[Layer - 1] : default;
        return hasNext;
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        base.PlayHitFirstStage(hit, slot);
        ShowHit(Items.LastOrDefault(IsPresent));
    }

    protected override IEnumerator DelayDestroyingRoutine(double startDelayTime)
    {
        while (GameTime.Scaled.Now <= startDelayTime + _playDestroyingDelay)
            yield return null;
    }
}

/// <summary>An item, and how it flies to the counter.</summary>
public record struct UskoServiceElementDestroyingData(SlotContentSkeletalViewWithHitAffectAnimation ServiceElement, StrikeEffect StrikeEffect);
