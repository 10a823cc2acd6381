/*
 * Adds layers to a chip: the current layer is a number, and an authored array supplies the view
 * for each step. The number of layers is not stored but follows from the length of that array.
 * Setup, layer changes and the dummy view are virtual, so subclasses can replace each step.
 */
using Orvat.Framework.Loader.Impl.LayeredContext;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A chip that takes several hits and shows a view for each layer.</summary>
public abstract class BaseLayeredChip : BaseChip, ILayered, INeedToBeSetup, IHasDummyView
{
    [Authored] private float _changeLayerDuration = 0;
    [Authored] private int _destroyLayerReward = 0;
    [Authored] private int _destroyReward = 0;
    [Authored] private StepChangeLayerView[] _stepChangeLayerViews = [];

    /// <summary>
    /// A plain property: assigning it does not call OnChangeLayer.
    /// </summary>
    public int Layer { get; set; }

    public virtual float ChangeLayerDuration => _changeLayerDuration;

    /// <summary>
    /// Separate from DestroyReward, so a lost layer and the whole chip can pay differently.
    /// </summary>
    public virtual int DestroyLayerReward => _destroyLayerReward;

    public virtual int DestroyReward => _destroyReward;

    protected virtual StepChangeLayerView[] StepChangeLayerViews => _stepChangeLayerViews;

    /// <summary>
    /// Three views give 3, the initial empty array 0. It reads the virtual property, so an override
    /// of the views changes the count too.
    /// </summary>
    public int GetLayerCount() => StepChangeLayerViews.Length;

    public virtual void OnChangeLayer(int layer) => throw new NotImplementedException();

    public virtual void OnSetupByContentInfo(Slot slot, SlotContentData info) => throw new NotImplementedException();

    public virtual void OnSetup(Slot slot) => throw new NotImplementedException();

    public virtual void InitDummyView(SlotContentData info) => throw new NotImplementedException();

    public override SlotContentData GetSlotContentData(Slot fromSlot) => throw new NotImplementedException();

    /// <summary>
    /// Does nothing unless a subclass overrides it.
    /// </summary>
    protected virtual void SetActiveView(bool isActive)
    {
    }

    protected virtual void UpdateLayerTemplateWithEffect(int newLayer) => throw new NotImplementedException();

    /// <summary>
    /// Can return null, so callers must cope with a missing view.
    /// </summary>
    protected StepChangeLayerView? GetStepChangeLayerView(int toughness) => throw new NotImplementedException();

    protected override void OnCreateDestroyingEffect(IEffect effect) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
