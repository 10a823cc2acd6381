/*
 * Plays the default hit effect on a slot unless one is still running there. Running effects are
 * kept by slot position in _effects until they complete or are killed. Initialize and Dispose
 * frame the time in which a new field empties that table.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Shows hits on slots, one at a time for each.</summary>
public sealed class SlotHitEffectPlayer(
    IMatch3Scene match3Scene,
    MatchThreeSettings settings,
    Content content,
    IMatch3SessionInfoModule sessionInfoModule) : IInitializable, IDisposable
{
    private readonly Dictionary<Int2, IEffect> _effects = [];

    public void Initialize() => match3Scene.OnFieldCreated += OnFieldCreated;

    public void Dispose() => match3Scene.OnFieldCreated -= OnFieldCreated;

    public void PlaySlotHitEffect(Slot slot)
    {
        var position = slot.position;
        if (sessionInfoModule.CurrentSessionInfo is null || _effects.ContainsKey(position))
            return;
        if (settings.DefaultSlotHitEffect is not { } template)
            return;
        var effect = content.EmitEffect(template, slot.Transform);
        // Entered before Play, so that an effect that ends at once is taken out again.
        _effects.Add(position, effect);
        // However it ends, the slot's next hit is shown again.
        effect.OnKillingStarted += Forget;
        effect.OnComplete += Forget;
        effect.Play();

        void Forget()
        {
            effect.OnKillingStarted -= Forget;
            effect.OnComplete -= Forget;
            // After a new field, another effect may stand at the same position, say (3, 4); the
            // late end of the old one must not remove it.
            if (_effects.GetValueOrDefault(position) == effect)
                _effects.Remove(position);
        }
    }

    /// <summary>
    /// The new field uses the same positions again. The effects themselves are not stopped here.
    /// </summary>
    private void OnFieldCreated(ILevelSession? session) => _effects.Clear();
}
