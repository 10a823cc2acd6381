using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets contents of one kind that lie side by side look like one piece: only its outer edges cast a shadow.</summary>
public sealed class EdgeSideShadowActivator : BaseModularMechanicLogic
{
    private readonly HashSet<Side> _activeSides = [];

    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        Refresh();
        Unsubscribe();
        _match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnContentStartsDestroying;
        _match3SceneSubmodule.OnContentAddedToField += OnContentAdded;
        _match3SceneSubmodule.OnSlotAfterHit += OnSlotAfterHit;
    }

    /// <summary>Now the neighbours are there as well.</summary>
    protected override void OnPostFieldInitializationFinished() => Refresh();

    protected override void OnContentKillingStarted() => Unsubscribe();

    protected override void OnDestroy()
    {
        Unsubscribe();
        base.OnDestroy();
    }

    private void Unsubscribe()
    {
        _match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnContentStartsDestroying;
        _match3SceneSubmodule.OnContentAddedToField -= OnContentAdded;
        _match3SceneSubmodule.OnSlotAfterHit -= OnSlotAfterHit;
    }

    private void OnContentStartsDestroying(BaseSlotContent content, HitInfo hit)
    {
        if (IsOther(content) && content.ParentSlot.OrNone() is { } slot && IsNeighbour(slot))
            Refresh();
    }

    private void OnContentAdded(BaseSlotContent content, Slot slot)
    {
        if (IsOther(content) && IsNeighbour(slot))
            Refresh();
    }

    private void OnSlotAfterHit(Slot slot, HitInfo hit)
    {
        if ((slot == SlotContent!.ParentSlot || IsNeighbour(slot)) && HasPiece(slot))
            Refresh();
    }

    private bool IsOther(BaseSlotContent? content) => content.Exists() && content != SlotContent && content.EqualContent(SlotContent);

    private bool IsNeighbour(Slot slot) => SlotContent!.ParentSlot.OrNone()?.nearSlot.ContainsValue(slot) == true;

    private bool HasPiece(Slot slot) => slot.GetContent().Exists(content => !content.IsDestroying && content.EqualContent(SlotContent));

    private void Refresh()
    {
        if (SlotContent!.IsDestroying || SlotContent.ParentSlot.OrNone() is not { } slot)
            return;
        _activeSides.Clear();
        foreach (var (side, neighbour) in slot.nearSlot)
            if (!neighbour.Exists() || !HasPiece(neighbour))
                _activeSides.Add(side);
        foreach (var container in SceneObject.GetComponentsInChildren<EdgeSidesShadowContainer>(includeInactive: true))
            container.Show(_activeSides);
    }
}
