using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>The chips whose colours a level names don't match before the first move, whatever its placeholder colours turn into.</summary>
public sealed class PresetMatchesValidator : BaseLevelDesignValidator
{
    private const int ShortestMatch = 3;

    /// <summary>Hides its chip, so that it can't match. None before the game has one.</summary>
    [Authored] private BaseSlotContent? _cloud = null;

    private IMatch3ResourcesProvider _match3ResourcesProvider = null!;
    private BaseSlotContent _simpleChip = null!;

    public override void Initialize(IDataProvider dataProvider) => _match3ResourcesProvider = dataProvider.GetData<IMatch3ResourcesProvider>()!;

    public override string[]? GetLevelDesignValidationMessages(LevelDesign design)
    {
        _simpleChip = _match3ResourcesProvider.DefaultChip;
        foreach (var slot in design.slots)
        {
            if (GetPresetColor(slot) is not { } color)
                continue;
            var square = new MatchSettings(design, color);
            if (((Int2[])[new(0, 1), new(1, 1), new(1, 0)]).All(step => IsEqual(step, square)))
                return ["LevelDesign contains preset square match"];
            var lines = new MatchSettings(design, color);
            if (CountRun(Int2.Right, lines) >= ShortestMatch || CountRun(Int2.Up, lines) >= ShortestMatch)
                return ["LevelDesign contains preset match"];

            bool IsEqual(Int2 step, MatchSettings settings) =>
                GetPresetColor(design.GetSlot(slot.position + step)) is { } other && settings.IsPotentiallyEqual(color, other);

            int CountRun(Int2 direction, MatchSettings settings)
            {
                var count = 1;
                while (IsEqual(direction * count, settings))
                    count++;
                return count;
            }
        }
        return null;
    }

    private ItemColor? GetPresetColor(SlotSettings? slot) =>
        slot is { Block: null } && (_cloud is null || slot.GetSlotContent(_cloud.SceneObject.Name) is null)
            ? slot.GetSlotContent(_simpleChip.SceneObject.Name)?.parameters.Find(LevelItemAttributes.COLOR)?.ItemColor
            : null;

    /// <summary>What one search assumes: which placeholder colour turns into which colour.</summary>
    private sealed class MatchSettings
    {
        private readonly LevelDesign _design;
        private ItemColor _usedPattern = ItemColor.Unknown;
        private ItemColor _usedColor = ItemColor.Unknown;

        public MatchSettings(LevelDesign design, ItemColor start)
        {
            _design = design;
            if (design.GetRandomChipPattern((int)start) is null)
                _usedColor = start;
            else
                _usedPattern = start;
        }

        public bool IsPotentiallyEqual(ItemColor start, ItemColor other) =>
            start == other
            || TryAssume(_design.GetRandomChipPattern((int)start), other)
            || TryAssume(_design.GetRandomChipPattern((int)other), start);

        private bool TryAssume(ColorGroup? group, ItemColor color)
        {
            if (group is null
                || _usedColor != ItemColor.Unknown && color != _usedColor
                || _usedPattern == ItemColor.Unknown && _usedColor == ItemColor.Unknown
                || _usedPattern != ItemColor.Unknown && (int)_usedPattern != group.GroupId
                || !group.SelectedColors.Contains(color))
                return false;
            (_usedPattern, _usedColor) = ((ItemColor)group.GroupId, color);
            return true;
        }
    }
}
