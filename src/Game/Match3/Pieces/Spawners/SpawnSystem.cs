/*
 * Turns the burst of a spawner into new content. Explode works out the waves and starts Spread
 * without waiting for it; Spread starts one SpreadWave after another and ends when the last is
 * done. Slots are tested at launch, when their wave begins and just before the content is placed,
 * as the field may change in between.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Spreads one kind of content, wave by wave, and keeps the field busy until the last of it has grown.</summary>
public sealed class SpawnSystem(
    ISlotSpawnConditionChecker conditionChecker, IExplodeCalculator explodeCalculator, IContentSpreader contentSpreader, Content content,
    IFieldActivity fieldActivity) : ISpawnSystem, IDisposable
{
    private readonly CancellationTokenSource _sessionEnd = new();
    /// <summary>
    /// A count and not a flag, because several bursts may overlap.
    /// </summary>
    private int _runs;

    public event Action<SpawnerComponent>? OnSpawnerLaunchExplode;

    public bool IsSpawnProcess => _runs > 0;

    public void Dispose() => _sessionEnd.Cancel();

    public void Explode(SpawnerComponent spawnerComponent)
    {
        var data = spawnerComponent.GetData();
        if (spawnerComponent.ParentSlot is { } slot)
            Spread([.. explodeCalculator.CalculateExplodeArea(slot, data).Select(wave => conditionChecker.SelectSpawnAllowedSlots(data, wave))], data).Forget();
        // Spread has already raised _runs by now, so when the service drops the spawner in this
        // event, the content still counts as coming.
        OnSpawnerLaunchExplode?.Invoke(spawnerComponent);
    }

    private async ValueTask Spread(List<Slot[]> waves, SpawnedData data)
    {
        _runs++;
        fieldActivity.Add(waves);
        try
        {
            List<ValueTask> steps = [];
            foreach (var wave in waves)
            {
                // Not awaited yet, so waves may overlap: with a step of 0.1 and a delay of 0.2 the
                // second begins before the first has grown.
                steps.Add(SpreadWave(wave, data));
                await Wait.Seconds(data.BlowStepDuration, cancellation: _sessionEnd.Token);
            }
            foreach (var step in steps)
                await step;
        }
        finally
        {
            // Runs after a cancelled wait too, so the field does not stay busy.
            _runs--;
            fieldActivity.Remove(waves);
        }
    }

    /// <summary>What has come over a slot since its effect began keeps the content out.</summary>
    private async ValueTask SpreadWave(Slot[] wave, SpawnedData data)
    {
        var slots = conditionChecker.SelectSpawnAllowedSlots(data, wave);
        if (data.SpawnEffect is { } effect)
            foreach (var slot in slots)
                content.EmitEffectAndPlay(effect, slot.Transform);
        await Wait.Seconds(data.SpawnDelay, cancellation: _sessionEnd.Token);
        contentSpreader.KillEqualAndSpawnContent(data, conditionChecker.SelectSpawnAllowedSlots(data, slots));
    }
}
