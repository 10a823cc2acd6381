using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shakes for two bonuses that go off together as well.</summary>
public sealed class GameCameraFieldShakeMix : GameCameraFieldShake
{
    [Inject] private BaseMatch3SceneSubmodule _match3Module = null!;
    [Authored] private List<BaseChipMix> _shakingMixes = [];

    /// <summary>What a rainbow ball must have been swapped with.</summary>
    [Authored] private List<BaseChip> _shakingRainbowBallSecondChips = [];

    protected override void OnNodeBombExplode(NodeBombExploder exploder)
    {
        if (exploder.SecondChipOriginal is { } chip && _shakingRainbowBallSecondChips.Contains(chip))
            PlayShake();
    }

    protected override void OnBoomerangExplode(BoomerangExploder exploder) => OnContentDestruction(null, exploder.SecondChipOriginal, null);

    protected override void SubscribeToEvents()
    {
        base.SubscribeToEvents();
        _match3Module.OnPrepareBombMix += OnPrepareBombMix;
    }

    protected override void UnsubscribeFromEvents()
    {
        base.UnsubscribeFromEvents();
        _match3Module.OnPrepareBombMix -= OnPrepareBombMix;
    }

    private void OnPrepareBombMix(BaseChip first, BaseChip second, BaseChipMix mix)
    {
        if (mix.Exists() && _shakingMixes.Exists(shaking => shaking.EqualContent(mix)))
            PlayShake();
    }
}
