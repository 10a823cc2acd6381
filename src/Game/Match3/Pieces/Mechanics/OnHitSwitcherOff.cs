using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Switches its content off by the first hit.</summary>
public sealed class OnHitSwitcherOff : BaseModularMechanicLogic
{
    protected override void OnStartHit(HitInfo hit)
    {
        if (SlotContent is not ITurnOffAble switchable)
            Log.Error($"Unable to turn off {SlotContent?.SceneObject.Name} because mechanic doesn't implement ITurnOffAble");
        else if (switchable.IsTurnedOn)
            switchable.TurnOff();
    }
}
