/*
 * Looks up the content on its own object when it wakes and listens for OnPlayDestroying until it
 * is destroyed itself; derived classes react by overriding the method of that name.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A behaviour that stands beside a content and reacts to its end.</summary>
public abstract class BaseMechanicLogic : Component
{
    protected BaseSlotContent? SlotContent { get; private set; }

    protected override void OnWake()
    {
        SlotContent = GetComponent<BaseSlotContent>();
        if (SlotContent is null)
            Log.Error("Unable to subscribe initialization events because SlotContent is null");
        else
            SlotContent.OnPlayDestroying += OnPlayDestroying;
    }

    protected override void OnDestroy()
    {
        // OnWake may have found no content, and then there is nothing to take back.
        if (SlotContent is not null)
            SlotContent.OnPlayDestroying -= OnPlayDestroying;
    }

    protected virtual void OnPlayDestroying()
    {
    }
}
