using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Sends something of the content along with each chip that falls out of its slot, such as a splash.</summary>
public sealed class FallingChipsFollowingEffectPlayer : BaseModularMechanicLogic
{
    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private Content _content = null!;
    [Authored] private List<FollowingStrikeEffectByLayer> _followingStrikeEffectByLayers = [];

    protected override void OnEnable() => _match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling += OnChipFalls;

    protected override void OnDisable() => _match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling -= OnChipFalls;

    private void OnChipFalls(BaseChip? chip, Slot? targetSlot)
    {
        if (SlotContent?.ParentSlot.OrNone() is not { } slot
            || !chip.Exists()
            || !targetSlot.Exists()
            || chip.ParentSlot != slot
            || targetSlot.GetTopContent()?.GetComponent<FallingChipsFollowingEffectPlayer>() is not null
            || ChooseEffect() is not { } template)
            return;
        var effect = _content.EmitEffect(template, slot.Transform);
        effect.SetTarget(targetSlot.Transform);
        effect.Play();
    }

    private StrikeEffect? ChooseEffect()
    {
        if (_followingStrikeEffectByLayers.Count == 0)
        {
            Log.Error($"#FallingChipsFollowingEffectPlayer# _followingStrikeEffectByLayers for {SceneObject.Name} is null or empty!");
            return null;
        }
        if (SlotContent is not ILayered { Layer: var layer })
            return _followingStrikeEffectByLayers[0].FollowingStrikeEffect;
        foreach (var entry in _followingStrikeEffectByLayers)
            if (entry.Layer == layer)
                return entry.FollowingStrikeEffect;
        Log.Error($"#FallingChipsFollowingEffectPlayer# cannot find FollowingStrikeEffect for Layer {layer} in {SceneObject.Name}!");
        return null;
    }

    /// <summary>What follows the chips while the content has so many layers.</summary>
    public record struct FollowingStrikeEffectByLayer(int Layer, StrikeEffect? FollowingStrikeEffect);
}
