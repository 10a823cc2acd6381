using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Keeps the bonus of its slot from being tapped before the first swap.</summary>
public sealed class FirstMoveBonusTapActivationBlocker : BaseSlotModifier, IPostFieldInitialization
{
    public void PostFieldInitialize() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
