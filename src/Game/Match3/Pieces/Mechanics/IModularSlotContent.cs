using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A content that tells the mechanics beside it of its life.</summary>
public interface IModularSlotContent
{
    event Action<Slot, SlotContentData>? OnSetupByContentInfoFinished;

    /// <summary>For contents that come into play without any settings.</summary>
    event Action<Slot>? OnSetupFinished;

    event Action? OnPostFieldInitializationFinished;

    event Action? OnPlayDestroying;

    /// <summary>The last one of a life.</summary>
    event Action? OnKillingStarted;

    event Action? OnPressStarted;

    event Action? OnHintStarted;

    event Action<HitInfo>? OnStartHit;

    /// <summary>Shows that a hit touched the content.</summary>
    void OnHitAffect();
}
