using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>One slot of the field with what stands in it, in the order in which it is built.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SlotSettings : IEquatable<SlotSettings>
{
    [JsonProperty] public Int2 position;
    [JsonProperty] public List<SlotContentData> content = [];

    public SlotSettings()
    {
    }

    public SlotSettings(int x, int y) : this(new Int2(x, y))
    {
    }

    public SlotSettings(Int2 position) => this.position = position;

    /// <summary>The slot's chip. Setting it replaces every chip there was.</summary>
    public SlotContentData? Chip
    {
        get => Get(SlotContentData.Type.Chip);
        set => Set(SlotContentData.Type.Chip, value);
    }

    /// <summary>The slot's block. Setting it replaces every block there was.</summary>
    public SlotContentData? Block
    {
        get => Get(SlotContentData.Type.Block);
        set => Set(SlotContentData.Type.Block, value);
    }

    /// <summary>The colour of the slot's chip, which must exist.</summary>
    public ItemColor ChipColor
    {
        get => ExistingChip.parameters.Find(LevelItemAttributes.COLOR)?.ItemColor ?? default;
        set => ExistingChip[LevelItemAttributes.COLOR].ItemColor = value;
    }

    private SlotContentData ExistingChip => Chip ?? throw new InvalidOperationException($"The slot at {position} has no chip");

    public SlotSettings Clone()
    {
        var copy = new SlotSettings(position) { content = content.ConvertAll(item => item.Clone()) };
        if (copy.Chip is { } chip)
            copy.Chip = chip;
        return copy;
    }

    /// <summary>Finds the first content whose name has the given name in it.</summary>
    public bool HasContent(string name, [NotNullWhen(true)] out SlotContentData? found)
    {
        found = content.Find(item => item.name.Contains(name, StringComparison.Ordinal));
        return found is not null;
    }

    public bool HasContent(SlotContentData wanted) => content.Exists(wanted.Equals);

    public bool HasContentType(SlotContentData.Type type) => Get(type) is not null;

    public SlotContentData? GetSlotContent(string name) => content.Find(item => item.name == name);

    public bool TryGetSlotContent(string name, [NotNullWhen(true)] out SlotContentData? found)
    {
        found = GetSlotContent(name);
        return found is not null;
    }

    /// <summary>Whether both have the same contents at the same place, in any order.</summary>
    public bool Equals(SlotSettings? other)
    {
        if (other is null || position != other.position || content.Count != other.content.Count)
            return false;
        for (var i = 0; i < content.Count; i++)
        {
            var counterpart = other.content[i].name == content[i].name ? other.content[i] : other.GetSlotContent(content[i].name);
            if (!content[i].Equals(counterpart))
                return false;
        }
        return true;
    }

    private SlotContentData? Get(SlotContentData.Type type) => content.Find(item => item.type == type);

    private void Set(SlotContentData.Type type, SlotContentData? value)
    {
        content.RemoveAll(item => item.type == type);
        if (value is null)
            return;
        value.type = type;
        content.Add(value);
    }
}
