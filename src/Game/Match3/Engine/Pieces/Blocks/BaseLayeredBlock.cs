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
    private int _previousLayer = -1;

    public virtual int Layer { get; set; }

    public virtual float ChangeLayerDuration => _changeLayerDuration;

    public virtual int DestroyLayerReward => _destroyLayerReward;

    public virtual int DestroyReward => _destroyReward;

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => true;

    protected virtual IReadOnlyList<StepChangeLayerView> StepChangeLayerViews => _stepChangeLayerViews;

    public virtual int GetLayerCount() => StepChangeLayerViews.Count;

    public virtual void OnChangeLayer(int layer)
    {
        SoundModule.PlaySound(_layerDownSound);
        UpdateLayerTemplateWithEffect(layer);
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

    public override void SetNestingPriority(int priority)
    {
        base.SetNestingPriority(priority);
        for (var i = 0; i < StepChangeLayerViews.Count; i++)
            if (StepChangeLayerViews[i].Container is { } container)
                foreach (var renderer in container.GetComponentsInChildren<SpriteRenderer>(includeInactive: true))
                    renderer.SortingOrder = _isAdditiveVisibilityLayers ? priority + i : priority;
    }

    protected virtual void UpdateLayerTemplateWithEffect(int newLayer)
    {
        if (_previousLayer > 0 && _previousLayer <= StepChangeLayerViews.Count)
            StepChangeLayerViews[_previousLayer - 1].PlayDestroyEffect(Content, Animator, ViewRoot?.Transform, ParentSlot?.Transform);
        UpdateLayerTemplate(newLayer);
    }

    protected virtual void UpdateLayerTemplate(int newValue)
    {
        StepChangeLayerViews.ShowLayer(newValue, _isAdditiveVisibilityLayers);
        _previousLayer = newValue;
    }

    protected virtual StepChangeLayerView? GetStepChangeLayerView(int toughness)
    {
        if (toughness > StepChangeLayerViews.Count)
            Log.Error($"Not found StepChangeLayerView for layer<{toughness}> :: {ParentSlot}");
        return StepChangeLayerViews.ElementAtOrDefault(toughness - 1);
    }
}
