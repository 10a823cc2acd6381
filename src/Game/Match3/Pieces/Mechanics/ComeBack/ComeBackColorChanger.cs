using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Gives its content the level's next colour after each move.</summary>
public sealed class ComeBackColorChanger : BaseComeBackColorChanger
{
    private IColored? _colored;

    protected override bool IsComeBackAllowed => _colored is not null && base.IsComeBackAllowed;

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        base.OnContentSetupByContentInfoFinished(slot, info);
        _colored = SlotContent as IColored;
    }

    protected override void OnComeBack() => _colored!.Color = GetNextLevelDesignColor(_colored.Color);
}
