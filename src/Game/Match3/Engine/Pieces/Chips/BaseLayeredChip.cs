/*
 * Keeps the number of layers a chip has left and shows the picture that goes with it. Setup from
 * level data reads Layer and shows it at once, while a hit comes through OnChangeLayer, which
 * plays the end of the lost layer and then brings up the next picture. Both ways meet in
 * UpdateLayerTemplate, which holds one routine in _layerRoutine, so that a newer request replaces
 * one still waiting. OnChangeLayer does not write Layer itself, so its caller has to keep the two
 * in step.
 */
using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A chip that takes several hits and shows a view for each layer.</summary>
public abstract class BaseLayeredChip : BaseChip, ILayered, INeedToBeSetup, IHasDummyView
{
    [Authored] private float _changeLayerDuration = 0;
    [Authored] private int _destroyLayerReward = 0;
    [Authored] private int _destroyReward = 0;
    [Authored] private StepChangeLayerView[] _stepChangeLayerViews = [];

    /// <summary>Shows the present layer, at once or later.</summary>
    private Routine? _layerRoutine;

    public int Layer { get; set; }

    public virtual float ChangeLayerDuration => _changeLayerDuration;

    public virtual int DestroyLayerReward => _destroyLayerReward;

    public virtual int DestroyReward => _destroyReward;

    protected virtual StepChangeLayerView[] StepChangeLayerViews => _stepChangeLayerViews;

    /// <summary>
    /// Counts the views, so a subclass that overrides StepChangeLayerViews changes this number too.
    /// </summary>
    public int GetLayerCount() => StepChangeLayerViews.Length;

    public virtual void OnChangeLayer(int layer)
    {
        SoundModule.PlaySound(_layerDownSound);
        UpdateLayerTemplateWithEffect(layer);
    }

    public virtual void OnSetupByContentInfo(Slot slot, SlotContentData info) => InitDummyView(info);

    public virtual void OnSetup(Slot slot) => UpdateLayerTemplate(Layer, immediately: true);

    public virtual void InitDummyView(SlotContentData info)
    {
        Layer = info[LevelItemAttributes.LAYER].Int;
        UpdateLayerTemplate(Layer, immediately: true);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        // Written under the same key that InitDummyView reads, so a chip set up from this data
        // gets its layers back.
        data.parameters.Add(new LevelParameter(LevelItemAttributes.LAYER) { Int = Layer });
        return data;
    }

    protected virtual void SetActiveView(bool isActive)
    {
    }

    protected virtual void UpdateLayerTemplateWithEffect(int newLayer)
    {
        // Below 1 there is no picture to change to, so the last one stays for the destroying
        // effect.
        if (newLayer < 1)
            return;
        // The view of the layer just lost is one above the new one: going from 3 to 2 plays the
        // end of view 3.
        if (GetStepChangeLayerView(newLayer + 1) is not { } lostView)
        {
            UpdateLayerTemplate(newLayer, immediately: true);
            return;
        }
        var hasEffect = lostView.IsEffectDestroyingTemplateNotNull;
        lostView.PlayDestroyEffect(Content, Animator, ViewRoot?.Transform, ParentSlot?.Transform);
        // A skeletal view tells by itself when its end is over; other views wait
        // ChangeLayerDuration, or not at all without an effect.
        if (lostView is ISkeletalStepView figure)
            figure.OnViewLayerDestroy(() =>
            {
                // The chip may have lost another layer by then, or live anew.
                if (Layer == newLayer)
                    UpdateLayerTemplate(newLayer, immediately: true);
            });
        else
            UpdateLayerTemplate(newLayer, immediately: !hasEffect);
    }

    protected StepChangeLayerView? GetStepChangeLayerView(int toughness) => StepChangeLayerViews.FindLayer(toughness);

    protected override void OnCreateDestroyingEffect(IEffect effect)
    {
        SetActiveView(false);
        base.OnCreateDestroyingEffect(effect);
    }

    protected override void OnKill()
    {
        // Takes back what OnCreateDestroyingEffect switched off, or a chip used again would stay
        // unseen.
        SetActiveView(true);
        _layerRoutine?.Stop();
        _layerRoutine = null;
        base.OnKill();
    }

    /// <summary>The routine belongs to nobody, because the chip may still be inactive; the chip ends it.</summary>
    private void UpdateLayerTemplate(int layer, bool immediately)
    {
        // Without this an older, delayed change could come in after a newer one and show the wrong
        // layer.
        _layerRoutine?.Stop();
        _layerRoutine = Routine.Start(ShowLayer(layer, immediately ? 0 : ChangeLayerDuration));
    }

    private IEnumerator ShowLayer(int layer, float delay)
    {
        if (delay > 0)
            yield return new WaitForSecondsStable(delay);
        StepChangeLayerViews.ShowLayer(layer);
    }
}
