using System.Collections;
using Newtonsoft.Json;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Asks for chips of some colours, each with its own counter.</summary>
public sealed class ColorCollectionGoal : GoalWithEffect
{
    private const string ScatteredColorParameter = "color";

    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Inject] private FallingPathGetter _fallingPathGetter = null!;
    [Inject] private Slots _slots = null!;
    [Inject] private MovesFinder _movesFinder = null!;
    [Authored] private ColorTargetCounter? _counter = null;
    [Authored] private bool _hideTargetChipsDestroyAnimation = false;
    [Authored] private float _delayBeforeHideTergetChip = 0;
    [Authored] private StrikeEffect? _bonusCombinationChipsCollectEffect = null;

    /// <summary>None until the running level has asked for its counters; chips count only from then on.</summary>
    private Dictionary<ItemColor, ColorTargetCounter>? _colorCounters;

    private BonusCombinationContents _bonusCombinationContents = null!;

    /// <summary>What is left of each colour, in the order of the targets.</summary>
    public Dictionary<ItemColor, int> ColorTarget { get; } = [];

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        Unsubscribe();
        Match3SceneSubmodule.OnBeforeExplodeSolution += _bonusCombinationContents.OnBeforeExplodeSolution;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnSlotContentPrepareToDestroy;
        Match3SceneSubmodule.OnTargetReached += OnTargetReached;
        _chipsScatterer.OnUnableToScatterChip += OnUnableToScatterChip;
        _colorCounters = null;
        _bonusCombinationContents.Clear();
        ColorTarget.Clear();
        var targets = ReadTargets(info);
        if (targets.Count == 0)
            Log.Error("Color collection goal is not configured!\n\nUse level editor to setup goals in level.");
        foreach (var target in targets)
            ColorTarget[session.ColorChanger?.ChangeColor(target.Color) ?? target.Color] = target.Count;
    }

    /// <summary>Flights on their way count already.</summary>
    public override bool IsComplete()
    {
        foreach (var (color, left) in ColorTarget)
            if (left - CountPlayedEffects.GetValueOrDefault(color) > 0)
                return false;
        return true;
    }

    public override void ForceComplete()
    {
        ColorTarget.Clear();
        Control();
    }

    public override void ShowValue(TargetCounter counter)
    {
        if (counter is ColorTargetCounter colored)
            ShowRemainder(counter, ColorTarget.GetValueOrDefault(colored.Color));
    }

    public override List<TargetCounter> GetCurrentCounters()
    {
        if (_colorCounters is not null && _colorCounters.Values.All(counter => counter.Exists()))
            return [.. _colorCounters.Values];
        if (_counter is null)
            return [];
        _colorCounters = [];
        foreach (var color in ColorTarget.Keys)
        {
            var counter = (ColorTargetCounter)GetOrCreateCounter(null, _counter);
            counter.Color = color;
            _colorCounters.Add(color, counter);
        }
        return [.. _colorCounters.Values];
    }

    /// <summary>In the colours of the level file, because only the running level changes them.</summary>
    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        _counter is null ? [] : ReadTargets(info).ConvertAll(target =>
        {
            var counter = CreatePreviewCounter(_counter, config, withInstance, target.Count);
            ((ColorTargetCounter)counter).Color = target.Color;
            return counter;
        });

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        ReadTargets(info).ConvertAll(target => new LevelGoal
        {
            Name = $"{GoalName}{target.Color}",
            Icon = _counter?.GetIcon(target.Color),
            Total = target.Count,
        });

    public override List<string> GetTargetRelatedContent() => [];

    public override string? FindLack(LevelDesign design)
    {
        var changer = _sessionInfoModule.CurrentSessionInfo?.ColorChanger;
        var offered = design.GetAllColors().Select(color => changer?.ChangeColor(color) ?? color).ToHashSet();
        return ColorTarget.Keys.Where(color => !offered.Contains(color)).Select(color => $"chips of the colour {color}").FirstOrDefault();
    }

    public List<ItemColor> GetActiveColorTargets() => [.. from target in ColorTarget where target.Value > 0 select target.Key];

    public int GetNotSpawnedCount() => RealCount - _slots.All.Count(slot => slot.HasContent(content => IsTargetContent(content, out _)));

    public bool IsTargetContent(BaseSlotContent? content, out ItemColor color)
    {
        color = content is IDefaultChip and IColoredMatchable colored ? colored.Color : ItemColor.Unknown;
        return IsNeeded(color);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _bonusCombinationContents = new BonusCombinationContents(_fallingPathGetter, _slots, _movesFinder);
    }

    protected override void OnEffectReached(ItemColor itemColor)
    {
        // A goal that was completed by force has no colours left.
        if (!ColorTarget.ContainsKey(itemColor))
            return;
        ColorTarget[itemColor]--;
        Match3SceneSubmodule.InvokeGoalTargetsCountDecreases(this);
        Control();
    }

    protected override void OnSessionEnd()
    {
        base.OnSessionEnd();
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
    }

    protected override void OnKill()
    {
        base.OnKill();
        Unsubscribe();
        _colorCounters = null;
    }

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        Unsubscribe();
    }

    private static List<ColorTargetItem> ReadTargets(LevelGoalInfo info)
    {
        var text = info.parameters.Find(LevelItemAttributes.COLLECTION_TARGETS)?.Text;
        try
        {
            return string.IsNullOrEmpty(text) ? [] : JsonConvert.DeserializeObject<TargetsSaveData>(text)?.Targets ?? [];
        }
        catch (JsonException e)
        {
            Log.Error($"The colours of the goal '{info.prefabName}' can't be read: {e.Message}");
            return [];
        }
    }

    private static IEnumerator HideDestroyAnimation(BaseSlotContent victim, float delay)
    {
        if (delay > 0)
            yield return new WaitSeconds(delay);
        victim.HideDestroyAnimation();
    }

    private bool IsNeeded(ItemColor color) => ColorTarget.GetValueOrDefault(color) > 0;

    private void Unsubscribe()
    {
        Match3SceneSubmodule.OnBeforeExplodeSolution -= _bonusCombinationContents.OnBeforeExplodeSolution;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
        Match3SceneSubmodule.OnTargetReached -= OnTargetReached;
        _chipsScatterer.OnUnableToScatterChip -= OnUnableToScatterChip;
    }

    private void OnSlotContentPrepareToDestroy(BaseSlotContent victim, HitInfo hit)
    {
        var isBonusCombination = _bonusCombinationContents.Take(victim);
        if (_colorCounters is null)
        {
            Log.Warning("Uninitialized goal counter got event triggered by victim destroy. Incorrect match3 scene launching process?");
            return;
        }
        if (!IsTargetContent(victim, out var color))
            return;
        var effect = isBonusCombination ? _bonusCombinationChipsCollectEffect : collectionEffect;
        StartRoutine(PlayCollectionEffect(effect, victim, _colorCounters.GetValueOrDefault(color)?.nodeTarget, color));
        if (_hideTargetChipsDestroyAnimation)
            victim.StartRoutine(HideDestroyAnimation(victim, _delayBeforeHideTergetChip));
    }

    /// <summary>A chip without a place on the field counts as collected.</summary>
    private void OnUnableToScatterChip(string sourceName, Vector3? sourcePosition, ScatterChipsParameters parameters)
    {
        if (_colorCounters is null || parameters.SpawnedChip is not (IDefaultChip and IColoredMatchable))
            return;
        var color = parameters.ScatterChipLevelParameters.Find(ScatteredColorParameter)?.ItemColor ?? ItemColor.Unknown;
        if (IsNeeded(color))
            StartRoutine(PlayCollectionEffect(collectionEffect, sourcePosition, _colorCounters.GetValueOrDefault(color)?.nodeTarget, color));
    }

    private void OnTargetReached(BaseLevelGoal goal)
    {
        if (goal is ColorCollectionGoal colorGoal)
            _sessionInfoModule.CurrentSessionInfo?.RemoveColorGoal(colorGoal);
    }
}

/// <summary>How many chips of a colour are asked for.</summary>
public sealed class ColorTargetItem
{
    public ItemColor Color { get; set; }

    public int Count { get; set; }
}
