using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using LevelExtensionInfo = Orvat.DeveVudodad.Match3.Impl.Core.BaseLevelExtension.LevelExtensionInfo;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A level as its file holds it, see <see cref="LevelFile"/>. Its lists are never missing and have no empty entries.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed partial class LevelDesign : IEquatable<LevelDesign>
{
    /// <summary>Whether the level counts moves and ends with the final blast.</summary>
    [JsonProperty] public bool useBonus = true;

    /// <summary>Whether the field stays as designed, without any recolouring, reshuffling or hint.</summary>
    [JsonProperty] public bool isReshuffleBlocked;

    [JsonProperty] public List<LevelGoalInfo> goals = [];
    [JsonProperty] public List<LevelExtensionInfo> extensions = [];

    /// <summary>Every slot of the field. Where none is listed, the field has a hole.</summary>
    [JsonProperty] public List<SlotSettings> slots = [];

    [JsonProperty] public List<HiddenAreaLevelData> hiddenAreas = [];
    [JsonProperty] public Int2 fieldSize = new(5, 5);
    [JsonProperty] private List<GeneratorPatternsList> _generatorPatterns = [];
    [JsonProperty] private int _chargingBonusRequiredPoints = 4;
    [JsonProperty] private LevelComplexity _complexity;
    [JsonProperty] private List<ColorGroup> _randomColorChipPatterns = [];
    [JsonProperty] private PresetColorChipData _usedPreset;
    [JsonProperty] private List<ContentWeightModifier> _boomerangWeightModifiers = [];

    public int Width
    {
        get => fieldSize.x;
        set => fieldSize = fieldSize with { x = value };
    }

    public int Height
    {
        get => fieldSize.y;
        set => fieldSize = fieldSize with { y = value };
    }

    /// <summary>The most layers that a content of that name begins with; 1 when there is none.</summary>
    public int GetHighestLayer(string contentName) => slots
        .Select(slot => slot.content.Find(content => content.name == contentName)?.parameters.Find(LevelItemAttributes.LAYER)?.Int ?? 1)
        .Append(1).Max();

    public Area Area => new(Int2.Zero, fieldSize);

    public int ChargingBonusRequiredPoints
    {
        get => _chargingBonusRequiredPoints;
        set => _chargingBonusRequiredPoints = value;
    }

    /// <summary>The designer's mark. Play takes the complexity of the level balance.</summary>
    public LevelComplexity Complexity
    {
        get => _complexity;
        set => _complexity = value;
    }

    /// <summary>The colours the level plays with: the default ones until others are set.</summary>
    public PresetColorChipData UsedPreset
    {
        get
        {
            if (string.IsNullOrEmpty(_usedPreset.Name))
                _usedPreset = PresetColorChipData.Default;
            return _usedPreset;
        }
        set => _usedPreset = value;
    }

    public List<ContentWeightModifier> BoomerangWeightModifiers => _boomerangWeightModifiers;

    /// <summary>Turns an indentation by four spaces into tabs and leaves the texts in the level alone.</summary>
    public static string OptimizePrettyPrintSerializedJsonLevel(string? levelJson) =>
        levelJson is null ? "" : IndentationStep().Replace(levelJson, "\t");

    public bool TryGetSlotSettings(int x, int y, [NotNullWhen(true)] out SlotSettings? slot) =>
        TryGetSlotSettings(new Int2(x, y), out slot);

    public bool TryGetSlotSettings(Int2 position, [NotNullWhen(true)] out SlotSettings? slot)
    {
        slot = GetSlot(position);
        return slot is not null;
    }

    public SlotSettings? GetSlot(Int2 position) => slots.Find(slot => slot.position == position);

    public bool HasContent(SlotContentData content) => slots.Exists(slot => slot.HasContent(content));

    public int GetContentWeightModifier(string? contentName) => string.IsNullOrEmpty(contentName)
        ? 0
        : _boomerangWeightModifiers.Find(modifier => modifier.ContentName == contentName).WeightModifier;

    /// <summary>A copy that shares nothing with this design.</summary>
    public LevelDesign Clone()
    {
        var copy = (LevelDesign)MemberwiseClone();
        copy.goals = goals.ConvertAll(goal => goal.Clone());
        copy.extensions = extensions.ConvertAll(extension => extension.Clone());
        copy.slots = slots.ConvertAll(slot => slot.Clone());
        copy.hiddenAreas = hiddenAreas.ConvertAll(area => area.Clone());
        copy._generatorPatterns = _generatorPatterns.ConvertAll(patterns => patterns.Clone());
        copy._randomColorChipPatterns = _randomColorChipPatterns.ConvertAll(group => group.Clone());
        copy._usedPreset = UsedPreset with { Preset = [.. UsedPreset.Preset] };
        copy._boomerangWeightModifiers = [.. _boomerangWeightModifiers];
        return copy;
    }

    /// <summary>Compares the size, the goals, the extensions and the slots with their contents, not how the level is refilled or coloured.</summary>
    public bool Equals(LevelDesign? other)
    {
        if (other is null
            || fieldSize != other.fieldSize
            || _chargingBonusRequiredPoints != other._chargingBonusRequiredPoints
            || !goals.SequenceEqual(other.goals)
            || !extensions.SequenceEqual(other.extensions)
            || slots.Count != other.slots.Count)
            return false;
        for (var i = 0; i < slots.Count; i++)
        {
            var counterpart = other.slots[i].position == slots[i].position ? other.slots[i] : other.GetSlot(slots[i].position);
            if (!slots[i].Equals(counterpart))
                return false;
        }
        return true;
    }

    [GeneratedRegex("(?<=^ *) {4}", RegexOptions.Multiline)]
    private static partial Regex IndentationStep();
}
