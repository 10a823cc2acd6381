using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A bonus.</summary>
public interface IBomb : IDestroyable, IExplodeOnDestroy
{
    bool IsExplodedOnSwap { get; }

    bool IsExplodedOnTapBonusActivation { get; set; }
}

/// <summary>A bonus that names the animations of its rest and its explosion.</summary>
public interface IBombAnimated
{
    string IdleAnimation { get; }

    string BlowAnimation { get; }
}

/// <summary>A bonus that flies to its targets.</summary>
public interface IBoomerang : IMixable
{
    /// <summary>The data replace the bonus's own effects.</summary>
    IEnumerator Mixing(BaseChip? secondChip, OverrideBoomerangMixEffectsData? data);
}

/// <summary>The bonus that strikes a whole colour.</summary>
public interface IRainbowBallBomb;

/// <summary>An exploder that sends rockets.</summary>
public interface IRocketExploder;

/// <summary>An exploder of the blaster kind.</summary>
public interface IBlaster;

/// <summary>What carries out an explosion.</summary>
public interface IExploder
{
    /// <summary>The exploder that set this one off, if one did.</summary>
    IExploder? ParentExploder { get; }
}

/// <summary>A content that explodes when it is destroyed.</summary>
public interface IExplodeOnDestroy;

/// <summary>A bonus that runs its own part of a mix.</summary>
public interface IMixable
{
    bool IsKilledInMix { get; }

    /// <summary>The higher one of two runs the mix.</summary>
    int MixingPriority { get; }

    IEnumerator Mixing(BaseChip? secondChip);
}
