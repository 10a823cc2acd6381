namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Shows hits on slots, one at a time for each.</summary>
public sealed class SlotHitEffectPlayer(
    IMatch3Scene match3Scene,
    MatchThreeSettings settings,
    Content content,
    IMatch3SessionInfoModule sessionInfoModule) : IInitializable, IDisposable
{
    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void PlaySlotHitEffect(Slot slot) => throw new NotImplementedException();
}
