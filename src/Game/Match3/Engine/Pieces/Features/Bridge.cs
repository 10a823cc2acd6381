using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.Bridges;

/// <summary>A floor whose first layer always stays.</summary>
public sealed class Bridge : BaseLayeredModifier
{
    public const string PRIORITY_ATTRIBUTE = "Priority";
    public const string BRIDGE_NAME = "Bridge";

    public int Priority { get; private set; }

    public bool IsUnbroken => Layer < 2;

    public static bool IsTagVisible(SlotSettings slotSettings) => slotSettings.HasContent(BRIDGE_NAME, out _);

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        base.OnSetupByContentInfo(slot, info);
        Priority = info[PRIORITY_ATTRIBUTE].Int;
    }

    public override void OnChangeLayer(int layer) => base.OnChangeLayer(Math.Max(1, layer));
}
