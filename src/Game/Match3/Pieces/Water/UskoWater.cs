using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Water on the floor of a slot. Hits do nothing to it, but carry it on: see <see cref="WaterSystem"/>.</summary>
public sealed class UskoWater : BaseSlotModifier, IGoalExclusive, INeedToBeSetup, ISlotCoverModifier
{
    [Inject] private WaterSystem _waterSystem = null!;
    [Authored] private UskoWaterView _waterViewTemplate = null!;

    /// <summary>Seconds from the splash to the water itself.</summary>
    [Authored] private float _delayForSpawnTemplate = 0;

    [Authored] private ISoundData? _appearSound = null;

    /// <summary>Points upwards, and is turned to where the water runs.</summary>
    [Authored] private IEffect? _spawnEffect = null;

    /// <summary>While a bonus is dragged out of the water.</summary>
    [Authored] private IEffect? _spreadEffect = null;

    /// <summary>When it slips back.</summary>
    [Authored] private IEffect? _spreadCancelEffect = null;

    private UskoWaterView? _viewInstance;

    public bool CanProvideGrass => false;

    public bool IsRenderingEnabled { get; private set; }

    public static bool IsTagVisible(SlotSettings slotSettings) => slotSettings.content.Exists(content => content.name.Contains("Usko_Water"));

    public bool IsCompatibleWithGoal(BaseLevelGoal goal) => goal is FillGoal { Target: UskoWater };

    public override void Initialize()
    {
        base.Initialize();
        Unsubscribe();
        Match3SceneSubmodule.OnSwapStarted += OnSwapStarted;
        Match3SceneSubmodule.OnSwapFailed += OnSwapFailed;
        Match3SceneSubmodule.OnSwapSuccess += OnSwapSuccess;
    }

    /// <summary>The water of a level is seen when the field has come into view.</summary>
    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => SetContainer(slot);

    public void OnSetup(Slot slot)
    {
        SetContainer(slot);
        SoundModule.PlaySound(_appearSound);
    }

    public void SetWaterToSlot(Slot slot, bool withEffect)
    {
        if (withEffect)
            CreateView(killer: null);
        else
            CreateViewNow();
        _waterSystem.SpreadWaterForce(slot);
    }

    /// <summary>Lets the water run in from another slot, or well up without one.</summary>
    public void CreateView(Slot? killer) => StartRoutine(RunIn(killer));

    public void CreateViewNow()
    {
        if (_viewInstance is not null || ParentSlot.OrNone() is not { } slot)
            return;
        _viewInstance = Content.Emit(_waterViewTemplate);
        _viewInstance.SceneObject.SetParent(slot.SceneObject);
        _viewInstance.Transform.LocalPosition = Vector3.Zero;
        _viewInstance.SetSlot(this, slot);
    }

    /// <summary>Follows a bonus that leaves the water for a dry slot, whichever of the two that is.</summary>
    public void TryPlaySpreadEffect(IEffect? effect, Slot first, Slot second)
    {
        if (CanCarryWater(first, second))
            PlaySpreadEffect(effect, first, second);
        else if (CanCarryWater(second, first))
            PlaySpreadEffect(effect, second, first);
    }

    public override void ShowView()
    {
        base.ShowView();
        IsRenderingEnabled = true;
        _viewInstance?.Show();
    }

    public override void HideView()
    {
        base.HideView();
        IsRenderingEnabled = false;
        _viewInstance?.Hide();
    }

    protected override void OnKill()
    {
        _viewInstance?.ClearSlot();
        _viewInstance?.Kill();
        _viewInstance = null;
        Unsubscribe();
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        Unsubscribe();
    }

    private static float GetAngle(Int2 step) => step switch
    {
        { y: > 0 } => 0,
        { y: < 0 } => 180,
        { x: > 0 } => -90,
        { x: < 0 } => 90,
        _ => 0,
    };

    private IEnumerator RunIn(Slot? from)
    {
        if (IsRenderingEnabled && ParentSlot.OrNone() is { } slot)
            PlaySpreadEffect(_spawnEffect, from, slot);
        if (_delayForSpawnTemplate > 0)
            yield return new WaitSeconds(_delayForSpawnTemplate);
        CreateViewNow();
    }

    private void PlaySpreadEffect(IEffect? template, Slot? from, Slot to)
    {
        if (Content.EmitEffect(template, to.Transform) is not { } effect)
            return;
        effect.Transform.LocalPosition = new Vector3(0, 0, template!.Transform.Position.Z);
        if (from is not null)
            effect.Transform.LocalRotation = new Vector3(0, 0, GetAngle(to.position - from.position));
        effect.Play();
    }

    private bool CanCarryWater(Slot from, Slot to) => from == ParentSlot && from.Chip is IBomb && !HasWater(to);

    private bool HasWater(Slot slot) => slot.HasModifier(modifier => modifier.shortName == shortName);

    private void OnSwapStarted(Slot first, Slot second) => TryPlaySpreadEffect(_spreadEffect, first, second);

    private void OnSwapFailed(Slot first, Slot second) => TryPlaySpreadEffect(_spreadCancelEffect, first, second);

    /// <summary>A bonus that is dragged out of the water takes it along.</summary>
    private void OnSwapSuccess(Slot first, Slot second)
    {
        if (first == ParentSlot && second.Chip is IBomb && !HasWater(second))
            _waterSystem.TrySpreadWater(first, second, withEffect: false);
    }

    private void Unsubscribe()
    {
        Match3SceneSubmodule.OnSwapStarted -= OnSwapStarted;
        Match3SceneSubmodule.OnSwapFailed -= OnSwapFailed;
        Match3SceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
    }
}
