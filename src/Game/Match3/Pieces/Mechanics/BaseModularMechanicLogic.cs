/*
 * Turns the events of an IModularSlotContent into virtual methods that do nothing until
 * overridden, so a derived class takes only those it needs. OnWake subscribes and OnDestroy
 * unsubscribes. An override of either must call its base, which finds the content and handles
 * OnPlayDestroying.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A behaviour that reacts to the whole life of its content. The same instance serves all lives, so a set-up begins anew.</summary>
public abstract class BaseModularMechanicLogic : BaseMechanicLogic
{
    protected IModularSlotContent? ModularSlotContent { get; private set; }

    protected override void OnWake()
    {
        base.OnWake();
        // Null when there is no content or it is not modular. The base has to run first, as it
        // fills SlotContent. With a content that is not modular, OnPlayDestroying still works,
        // because the base class subscribes to it by itself.
        ModularSlotContent = SlotContent as IModularSlotContent;
        if (ModularSlotContent is not { } content)
        {
            Log.Error(
                "#BaseModularMechanicLogic#Unable to subscribe initialization events because SlotContent is not IModularSlotContent");
            return;
        }
        // Subscribed once per instance, not per life, so a derived class must renew its state in
        // the set-up methods. An event added here needs its counterpart in OnDestroy, or the
        // content keeps calling a destroyed behaviour.
        content.OnSetupFinished += OnContentSetupFinished;
        content.OnSetupByContentInfoFinished += OnContentSetupByContentInfoFinished;
        content.OnPostFieldInitializationFinished += OnPostFieldInitializationFinished;
        content.OnKillingStarted += OnContentKillingStarted;
        content.OnPressStarted += OnContentPressStarted;
        content.OnHintStarted += OnContentHintStarted;
        content.OnStartHit += OnStartHit;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (ModularSlotContent is not { } content)
            return;
        content.OnSetupFinished -= OnContentSetupFinished;
        content.OnSetupByContentInfoFinished -= OnContentSetupByContentInfoFinished;
        content.OnPostFieldInitializationFinished -= OnPostFieldInitializationFinished;
        content.OnKillingStarted -= OnContentKillingStarted;
        content.OnPressStarted -= OnContentPressStarted;
        content.OnHintStarted -= OnContentHintStarted;
        content.OnStartHit -= OnStartHit;
    }

    protected virtual void OnContentSetupFinished(Slot slot)
    {
    }

    protected virtual void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
    }

    protected virtual void OnPostFieldInitializationFinished()
    {
    }

    protected virtual void OnContentKillingStarted()
    {
    }

    protected virtual void OnContentPressStarted()
    {
    }

    protected virtual void OnContentHintStarted()
    {
    }

    protected virtual void OnStartHit(HitInfo hit)
    {
    }
}
