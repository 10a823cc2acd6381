using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Leads destroyed colour chips to the collectors of their colour, one after the other in their order.</summary>
public abstract class ColorChipCollectors<T> : IDisposable where T : class, IColoredCounterMechanic
{
    private readonly IMatch3Module _match3Module;
    private readonly BaseMatch3SceneSubmodule _match3SceneSubmodule;
    private readonly Content _content;
    private readonly Match3Field _match3Field;
    private readonly BonusCombinationContents _bonusCombinationContents;
    private readonly List<CollectionEffect> _playedCollectionEffects = [];

    protected ColorChipCollectors(
        IMatch3Module match3Module,
        BaseMatch3SceneSubmodule match3SceneSubmodule,
        Content content,
        Match3Field match3Field,
        BonusCombinationContents bonusCombinationContents)
    {
        _match3Module = match3Module;
        _match3SceneSubmodule = match3SceneSubmodule;
        _content = content;
        _match3Field = match3Field;
        _bonusCombinationContents = bonusCombinationContents;
        _match3Module.OnSessionEnd += OnSessionEnd;
        _match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnSlotContentDestroyedEffectStarted;
        _match3SceneSubmodule.OnBeforeExplodeSolution += _bonusCombinationContents.OnBeforeExplodeSolution;
    }

    /// <summary>In the order in which they are served.</summary>
    protected List<T> Collectors { get; } = [];

    public void Dispose()
    {
        ClearAllEffects();
        _match3Module.OnSessionEnd -= OnSessionEnd;
        _match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentDestroyedEffectStarted;
        _match3SceneSubmodule.OnBeforeExplodeSolution -= _bonusCombinationContents.OnBeforeExplodeSolution;
    }

    public void ClearAllEffects()
    {
        while (_playedCollectionEffects.Count > 0)
        {
            var last = _playedCollectionEffects[^1];
            _playedCollectionEffects.RemoveAt(_playedCollectionEffects.Count - 1);
            if (last.Exists())
                last.Kill();
        }
    }

    protected void Add(T collector)
    {
        var next = Collectors.FindIndex(other => other.TargetQueueOrder > collector.TargetQueueOrder);
        Collectors.Insert(next < 0 ? Collectors.Count : next, collector);
    }

    protected void Remove(T collector) => Collectors.Remove(collector);

    protected bool IsTarget(BaseSlotContent? content)
    {
        if (content is ColorChip chip)
            foreach (var collector in Collectors)
                if (collector.Color == chip.Color)
                    return true;
        return false;
    }

    /// <summary>What happens when a chip that starts now will have landed.</summary>
    protected virtual Action GetArrival(T collector, BaseSlotContent collectedContent) => collector.HandleReachedCollectionEffect;

    protected void Collect(T collector, BaseSlotContent? collectedContent, ItemColor itemColor, bool isBonusCombinationContent)
    {
        collector.HandleStartCollectionEffect();
        var template = isBonusCombinationContent ? collector.BonusCombinationChipsCollectEffect : collector.CollectionEffect;
        if (template is null || !collectedContent.Exists())
        {
            collector.HandleReachedCollectionEffect();
            return;
        }
        var arrive = GetArrival(collector, collectedContent);
        var flight = _content.EmitEffect(template, _match3Field.SceneFolder, collectedContent.Transform.Position);
        if (ItemColorUtils.IsPhysical(itemColor))
            flight.Repaint(itemColor);
        flight.SetItem(collectedContent, ItemColor.Unknown);
        flight.SetTarget(collector.CounterTransform.Position);
        _playedCollectionEffects.Add(flight);
        flight.OnComplete += Land;
        flight.OnKillingStarted += Forget;
        flight.Play();

        void Land()
        {
            Forget();
            arrive();
        }

        void Forget()
        {
            flight.OnComplete -= Land;
            flight.OnKillingStarted -= Forget;
            _playedCollectionEffects.Remove(flight);
        }
    }

    /// <summary>The first that still needs chips; what is too much goes to the last of the colour.</summary>
    private T? GetTarget(ItemColor color)
    {
        T? last = null;
        foreach (var collector in Collectors)
        {
            if (collector.Color != color)
                continue;
            if (collector is { CanBeTargetOfCollectedColorChip: true, TargetCollectRemainedCount: > 0 })
                return collector;
            last = collector;
        }
        return last is { CanBeTargetOfCollectedColorChip: true } ? last : null;
    }

    private void OnSlotContentDestroyedEffectStarted(BaseSlotContent content, HitInfo hit)
    {
        var isBonusCombinationContent = _bonusCombinationContents.Take(content);
        if (content is not ColorChip chip || GetTarget(chip.Color) is not { } collector)
            return;
        collector.TargetCollectRemainedCount--;
        if (collector.TargetCollectRemainedCount < 1)
            collector.MarkForDestroy();
        Collect(collector, chip, chip.Color, isBonusCombinationContent);
        chip.IsDestroyingEffectBlocked = true;
        chip.HideDestroyAnimation();
    }

    private void OnSessionEnd()
    {
        _bonusCombinationContents.Clear();
        ClearAllEffects();
    }
}
