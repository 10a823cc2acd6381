using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that hits can destroy.</summary>
public interface IDestroyable
{
    int DestroyReward { get; }

    bool IsDestroying { get; }

    /// <summary>Set as soon as its end is certain.</summary>
    bool IsMarkedForDestroy { get; set; }

    bool CanGetDamageByHits { get; }

    /// <summary>The steps of its end, run over frames.</summary>
    IEnumerator Destroying();
}

/// <summary>A content that hits take down layer by layer.</summary>
public interface ILayered
{
    /// <summary>In seconds.</summary>
    float ChangeLayerDuration { get; }

    int DestroyLayerReward { get; }

    int Layer { get; set; }

    int GetLayerCount();

    void OnChangeLayer(int layer);
}

/// <summary>A content with layers that may hide how many it has.</summary>
public interface ILayeredOptional
{
    bool IsLayerOptionDisplayActive { get; }
}

/// <summary>A content that never dies and yet wants hits.</summary>
public interface IImmortalHitTarget
{
    bool NeedHit { get; }
}

/// <summary>A content that keeps the hammer from some of its slots.</summary>
public interface ICanBeBlockedForUseHammer
{
    bool IsBlockedForUseHammer(Slot slot);
}

/// <summary>A content that is on or off.</summary>
public interface ITurnOffAble
{
    bool IsTurnedOn { get; }

    void TurnOff();
}

/// <summary>A content that makes sense only with some goals.</summary>
public interface IGoalExclusive
{
    bool IsCompatibleWithGoal(BaseLevelGoal goal);
}
