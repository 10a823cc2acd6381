/*
 * Gives layered blocks their common state: the current layer, one view entry per layer, and the
 * authored duration and rewards. The number of layers follows from the list of views, so content
 * authors set it by adding entries. Subclasses can override nearly all of it, and setup hands the
 * current Layer to the template update.
 */
using Orvat.Framework.Loader.Impl.LayeredContext;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A block that takes several hits and shows a view for each layer.</summary>
public abstract class BaseLayeredBlock : BaseBlock, ILayered, INeedToBeSetup, IHasDummyView
{
    /// <summary>Shows the views of all layers up to the present one.</summary>
    [Authored] private bool _isAdditiveVisibilityLayers = false;

    [Authored] private List<StepChangeLayerView> _stepChangeLayerViews = [];
    [Authored] private float _changeLayerDuration = 0;
    [Authored] private int _destroyLayerReward = 0;
    [Authored] private int _destroyReward = 0;

    /// <summary>
    /// Has to hold the starting layer before OnSetup runs, because OnSetup reads it to choose what
    /// to show.
    /// </summary>
    public virtual int Layer { get; set; }

    public virtual float ChangeLayerDuration => _changeLayerDuration;

    public virtual int DestroyLayerReward => _destroyLayerReward;

    public virtual int DestroyReward => _destroyReward;

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => true;

    /// <summary>
    /// GetLayerCount reads the views through this property, not the field, so a subclass that
    /// supplies another list changes the layer count with it.
    /// </summary>
    protected virtual IReadOnlyList<StepChangeLayerView> StepChangeLayerViews => _stepChangeLayerViews;

    public virtual int GetLayerCount() => StepChangeLayerViews.Count;

    public virtual void OnChangeLayer(int layer) => throw new NotImplementedException();

    public virtual void OnSetupByContentInfo(Slot slot, SlotContentData info) => throw new NotImplementedException();

    /// <summary>
    /// Uses the plain update, not UpdateLayerTemplateWithEffect, as placing a block is not a hit.
    /// </summary>
    public virtual void OnSetup(Slot slot) => UpdateLayerTemplate(Layer);

    public virtual void InitDummyView(SlotContentData info) => throw new NotImplementedException();

    public override SlotContentData GetSlotContentData(Slot fromSlot) => throw new NotImplementedException();

    public override void SetNestingPriority(int priority) => throw new NotImplementedException();

    protected virtual void UpdateLayerTemplateWithEffect(int newLayer) => throw new NotImplementedException();

    protected virtual void UpdateLayerTemplate(int newValue) => throw new NotImplementedException();

    protected virtual StepChangeLayerView? GetStepChangeLayerView(int toughness) => throw new NotImplementedException();
}
