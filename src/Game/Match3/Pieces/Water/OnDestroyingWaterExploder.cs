using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Floods the slot of a content that is destroyed, and all that its explosion reaches from there.</summary>
public sealed class OnDestroyingWaterExploder : BaseModularMechanicLogic, IContentSpawner
{
    [Inject] private Content _content = null!;
    [Inject] private Match3Field _match3Field = null!;
    [Authored] private BlowPattern _blowPattern = new();
    [Authored] private ExplosionSettings _explosionSettings = new();
    [Authored] private List<Side> _blowWaveSides = [];
    [Authored] private float _blowFirstStepDelay = 0;
    [Authored] private float _blowStepDelay = 0;
    [Authored] private IEffect? _explodeEffect = null;
    [Authored] private BasePatternBombExploder _exploder = null!;
    [Authored] private UskoWater _waterTemplate = null!;

    public BlowPattern BlowPattern => _blowPattern;

    public BaseSlotContent? SpawnedContent => _waterTemplate;

    protected override void OnPlayDestroying()
    {
        if (SlotContent is not { } content || content.ParentSlot.OrNone() is not { } slot)
            return;
        // An explosion carries water only from a slot that has some.
        if (!slot.HasModifier(modifier => _waterTemplate.EqualContent(modifier)) && _match3Field.Add(_waterTemplate, slot, ItemColor.Unknown) is { } water)
            water.SetWaterToSlot(slot, withEffect: true);
        var hit = new HitInfo(content.CurrentHit.MatchDate, _explosionSettings.ExplosionHitReason, slot, ignoreLastMatchDate: true);
        var exploder = _content.Emit(_exploder);
        exploder.Init(
            content, slot, _explosionSettings, _blowPattern, _blowFirstStepDelay, _blowStepDelay, _blowWaveSides, _explodeEffect, content.CurrentHit,
            hit, isChipDestroyingEffectBlocked: false, needInvokeDestroyingEvents: false);
        exploder.Explode();
    }
}
