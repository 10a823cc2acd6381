using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>An obstacle that lies in a slot with a chip or in its place.</summary>
public abstract class BaseBlock : BaseSlotContent, IPostFieldInitialization
{
    [Inject] private IAppearingSystem _appearingSystem = null!;
    [Authored] private bool _canFreezeChipAnimation = true;

    /// <summary>The settings decide it for the template, and copies take it over.</summary>
    [Authored] private int _nestingPriority = 0;

    private Routine? _followChipRoutine;

    public bool CanFreezeChipAnimation
    {
        get => _canFreezeChipAnimation;
        set => _canFreezeChipAnimation = value;
    }

    /// <summary>Orders the blocks of a slot in the picture.</summary>
    public int NestingPriority => _nestingPriority;

    public override bool IsBlockChipImpulse { get; set; } = true;

    public override SlotContentData.Type SlotContentType => SlotContentData.Type.Block;

    /// <summary>The block rides on its chip.</summary>
    public abstract bool IsChipBound { get; }

    /// <summary>Chips may fall into the block's slot.</summary>
    public abstract bool CanBeFilledWithGravity { get; }

    public abstract bool CanItContainChip { get; }

    /// <summary>The block belongs to something bigger.</summary>
    public virtual bool IsPartOfMechanic => false;

    public virtual void SetNestingPriority(int priority) => _nestingPriority = priority;

    public virtual void PostFieldInitialize()
    {
        if (_canFreezeChipAnimation)
            ParentSlot?.Chip?.PauseAnimation();
    }

    public void PauseAnimation()
    {
        IsAnimationPaused.Value = true;
        StartIdling();
    }

    public void ResumeAnimation()
    {
        IsAnimationPaused.Value = false;
        StartIdling();
    }

    /// <summary>The block comes into view together with its chip.</summary>
    public void StartSyncVisualWithChip()
    {
        _followChipRoutine?.Stop();
        _followChipRoutine = StartRoutine(FollowChip());
    }

    protected override void OnKill()
    {
        if (ParentSlot.OrNone() is { } slot)
        {
            if (_canFreezeChipAnimation)
                slot.Chip?.ResumeAnimation();
            slot.RemoveContentFromNestedBlockers(this);
        }
        ResetAppearing();
        base.OnKill();
    }

    protected override void ResetAppearing()
    {
        _followChipRoutine?.Stop();
        _followChipRoutine = null;
        base.ResetAppearing();
    }

    private IEnumerator FollowChip()
    {
        while (ParentSlot.OrNone()?.Chip is { } chip)
        {
            AppearingProgress = chip.AppearingProgress;
            _appearingSystem.ApplyAppearing(this, needRecalculateAppearingProgress: false);
            if (!chip.IsAppearing.Value)
                break;
            yield return null;
        }
        ResetAppearing();
    }
}
