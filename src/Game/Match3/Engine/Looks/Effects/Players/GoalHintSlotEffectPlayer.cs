/*
 * Runs in one of two modes. With plain glittering, Launch lets the base class send its waves over
 * the whole field once. Otherwise Launch does nothing, Initialize registers the player for the
 * goals it can show, and PlayHint starts HintEffect, which turns the goal into a test for contents
 * and sends filtered waves through the base class's ShowWaves and Glitter. Wave routines run
 * beside the hint routine and are gathered in _waveRoutines, so that StopAllHints can end them
 * together.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets the contents that a goal asks for glitter.</summary>
public sealed class GoalHintSlotEffectPlayer : SlotEffectPlayer, IMatch3Hint
{
    private readonly List<Routine> _waveRoutines = [];
    [Inject] private HintController _hintController = null!;

    /// <summary>The player lets the whole field glitter once, and gives no hints.</summary>
    [Authored] private bool _isPlainGlittingEnabled = false;

    private Routine? _hintRoutine;

    /// <summary>Kept between hints, so that one that was stopped goes on with the next colour.</summary>
    private int _nextColorIndex;

    private bool _isComplete;

    public HintType Type => HintType.Field;

    public override void Initialize()
    {
        base.Initialize();
        // The base class has just listed the slots of all waves here; in this player
        // PerformWaveLogicOnSlotContent adds the slots that it lets glitter.
        SlotSettingAnimations.Clear();
        _isComplete = false;
        if (_isPlainGlittingEnabled)
            return;
        // These types must match the cases in HintEffect: a goal registered without a case there
        // would call back without any glitter.
        foreach (var goal in SessionInfoModule.CurrentSessionInfo?.GetGoals ?? [])
            if (goal is CollectionGoal or ColorCollectionGoal or IngredientsGoal or CollectionListGoal or AffectTargetGoal)
                _hintController.RegisterHint(this, goal);
    }

    /// <summary>
    /// A new hint replaces the running one, whose callback is then not called. The callback means
    /// that the waves are started, not that the glitter is over.
    /// </summary>
    public void PlayHint(BaseLevelGoal goal, Action? onPlayedCallback)
    {
        StopAllHints();
        _hintRoutine = StartRoutine(HintEffect(goal, onPlayedCallback));
    }

    public void StopAllHints()
    {
        // The hint goes first, as it could still add waves. Contents that already glitter go on,
        // since their routines belong to them.
        _hintRoutine?.Stop();
        _waveRoutines.ForEach(routine => routine.Stop());
        _waveRoutines.Clear();
    }

    public override void Launch()
    {
        if (_isPlainGlittingEnabled)
            base.Launch();
    }

    /// <summary>
    /// Unlike in the base class, contents that still glitter don't hold up the end: ShowWavesEffect
    /// calls Complete right after its last wave.
    /// </summary>
    public override bool IsComplete() => _isComplete;

    public bool IsSlotColorMatch(BaseSlotContent content, ItemColor color) => content is ColorChip chip && chip.Color == color;

    public bool IsContentMatchTarget(BaseSlotContent content, BaseSlotContent? target) => target is not null && target.EqualContent(content);

    public bool IsContentMatchTarget(BaseSlotContent content, List<BaseSlotContent> targets) =>
        targets.Exists(target => IsContentMatchTarget(content, target));

    protected override void Complete()
    {
        _isComplete = true;
        base.Complete();
    }

    protected override void OnDisable() => StopAllHints();

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        // Undoes the registrations from Initialize, so that the controller does not call on a
        // destroyed player.
        _hintController.ClearRegister(this);
    }

    private IEnumerator HintEffect(BaseLevelGoal goal, Action? onComplete)
    {
        // A goal that is already reached skips the glitter but still calls back, so whoever waits
        // for the hint goes on.
        if (!goal.IsComplete())
        {
            switch (goal)
            {
                case CollectionGoal collection:
                    Play(collection.IsTarget);
                    break;
                case IngredientsGoal ingredients:
                    Play(content => IsContentMatchTarget(content, ingredients.Target));
                    break;
                case ColorCollectionGoal colors:
                    // The one case that is waited for: the callback comes after the last colour
                    // has started.
                    yield return HintColors(colors.GetActiveColorTargets());
                    break;
                case CollectionListGoal list:
                    Play(content => IsContentMatchTarget(content, list.Targets));
                    break;
                case AffectTargetGoal affected:
                    Play(content => IsContentMatchTarget(content, affected.Target));
                    break;
            }
        }
        onComplete?.Invoke();
    }

    private IEnumerator HintColors(List<ItemColor> colors)
    {
        // Starts over when all colours had their turn, or when fewer are left than before. With 3
        // colours and a stop after the first, the next hint plays indexes 1 and 2, and the one
        // after that finds 3 >= 3 and begins at 0.
        if (_nextColorIndex >= colors.Count)
            _nextColorIndex = 0;
        while (_nextColorIndex < colors.Count)
        {
            // Moved on before the wait, so that a stop during the wait does not repeat this
            // colour.
            var color = colors[_nextColorIndex++];
            Play(content => IsSlotColorMatch(content, color));
            if (_nextColorIndex < colors.Count)
                yield return new WaitSeconds(_hintController.HintsConfig.HintDelayBetweenGoals);
        }
    }

    private void Play(Func<BaseSlotContent, bool> isHinted) =>
        _waveRoutines.Add(StartRoutine(ShowWaves(slot => PerformWaveLogicOnSlotContent(slot, isHinted))));

    /// <summary>What lies over a content must be asked for as well, or the glitter would seem to mean it.</summary>
    private void PerformWaveLogicOnSlotContent(SlotSettings slotSettings, Func<BaseSlotContent, bool> isHinted)
    {
        // Contents under a cover or block that the goal does not ask for are left out, even if
        // they match themselves.
        if (!_slots.TryGetSlot(slotSettings.position, out var slot)
            || slot.OverBlockContent is { } over && !isHinted(over)
            || slot.Block is { } block && !isHinted(block))
            return;
        foreach (var content in slot.GetContent().FindAll(content => isHinted(content)))
        {
            // Added once for each content and before Glitter, because the callback takes one entry
            // out and may run at once when the content is passed over.
            SlotSettingAnimations.Add(slotSettings);
            Glitter(content, slotSettings, slot);
        }
    }
}
