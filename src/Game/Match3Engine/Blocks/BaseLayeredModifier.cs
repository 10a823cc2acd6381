/*
 * Does for slot modifiers what BaseLayeredBlock does for blocks: it keeps the current layer and
 * takes the layer count from the authored views. There is no reward for the final destruction
 * here, only one per layer.
 */
using Orvat.Framework.Loader.Impl.LayeredContext;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A modifier that takes several hits and shows a view for each layer.</summary>
public abstract class BaseLayeredModifier : BaseSlotModifier, ILayered, INeedToBeSetup, IHasDummyView
{
    [Authored] protected List<StepChangeLayerView> _stepChangeLayerViews = [];
    [Authored] private float _changeLayerDuration = 0;
    [Authored] private int _destroyLayerReward = 0;

    public virtual int Layer { get; set; }

    public virtual float ChangeLayerDuration => _changeLayerDuration;

    public virtual int DestroyLayerReward => _destroyLayerReward;

    /// <summary>
    /// Counts the field itself, so a subclass with views from elsewhere must override this too; an
    /// empty list gives 0 layers.
    /// </summary>
    public virtual int GetLayerCount() => _stepChangeLayerViews.Count;

    public virtual void OnChangeLayer(int layer) => throw new NotImplementedException();

    public virtual void OnSetupByContentInfo(Slot slot, SlotContentData info) => throw new NotImplementedException();

    public virtual void OnSetup(Slot slot) => throw new NotImplementedException();

    public virtual void InitDummyView(SlotContentData info) => throw new NotImplementedException();

    public override SlotContentData GetSlotContentData(Slot fromSlot) => throw new NotImplementedException();
}
