namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A modifier that takes several hits and shows a view for each layer.</summary>
public abstract class BaseLayeredModifier : BaseSlotModifier, ILayered, INeedToBeSetup, IHasDummyView
{
    [Authored] protected List<StepChangeLayerView> _stepChangeLayerViews = [];
    [Authored] private float _changeLayerDuration = 0;
    [Authored] private int _destroyLayerReward = 0;
    private int _previousLayer = -1;

    public virtual int Layer { get; set; }

    public virtual float ChangeLayerDuration => _changeLayerDuration;

    public virtual int DestroyLayerReward => _destroyLayerReward;

    public virtual int GetLayerCount() => _stepChangeLayerViews.Count;

    public virtual void OnChangeLayer(int layer)
    {
        if (_previousLayer > 0)
            _stepChangeLayerViews.FindLayer(_previousLayer)?.PlayDestroyEffect(Content, Animator, ViewRoot?.Transform, ParentSlot?.Transform);
        UpdateLayerTemplate(layer);
    }

    public virtual void OnSetupByContentInfo(Slot slot, SlotContentData info) => InitDummyView(info);

    public virtual void OnSetup(Slot slot) => UpdateLayerTemplate(Layer);

    public virtual void InitDummyView(SlotContentData info)
    {
        Layer = info[LevelItemAttributes.LAYER].Int;
        UpdateLayerTemplate(Layer);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data.parameters.Add(new LevelParameter(LevelItemAttributes.LAYER) { Int = Layer });
        return data;
    }

    private void UpdateLayerTemplate(int newValue)
    {
        _stepChangeLayerViews.ShowLayer(newValue);
        _previousLayer = newValue;
    }
}
