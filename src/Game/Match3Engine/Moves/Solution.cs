/*
 * Carries one match as a mutable struct: its contents, its bonus and where that may appear, its
 * kind and its worth. The contents sit in a set and a list that copies share, while the other
 * values belong to each copy, so a changed copy must be stored back for its owner to see it. The
 * constructors create the collections, and contents are added afterwards through AddContent or
 * AddContents.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>One match: what takes part in it, and the bonus it makes. Copies share their contents.</summary>
public struct Solution : IEquatable<Solution>
{
    private HashSet<BaseSlotContent> _contents = [];
    private List<BaseSlotContent> _contentsList = [];
    private Slot? _centralSlot;

    /// <summary>
    /// Null gives a solution without contents. The argument has to be written out: new Solution()
    /// zeroes the struct without running this constructor and leaves both collections null.
    /// </summary>
    public Solution(BaseSlotContent? content = null)
    {
        if (content is not null)
            AddContent(content);
    }

    /// <summary>
    /// Starts without contents. Colour, X, Y and BombSlot keep their initial values until they are
    /// set.
    /// </summary>
    public Solution(Slot? centralSlot, Slot[] favoriteSlots, BaseChip? bomb, PatternSolutionData.MatchType matchType, int potential)
    {
        _centralSlot = centralSlot;
        FavoriteSlots = favoriteSlots;
        Bomb = bomb;
        MatchType = matchType;
        Potential = potential;
    }

    /// <summary>A new one each time, so that what is added to it stays there.</summary>
    public static Solution Empty => new(null);

    /// <summary>The worth of the match for hints.</summary>
    public int Potential { get; set; }

    public ItemColor Color { get; set; } = ItemColor.Unknown;

    /// <summary>The bonus that the match makes, as a template.</summary>
    public BaseChip? Bomb { get; set; }

    public Slot? BombSlot { get; set; }

    /// <summary>
    /// int.MinValue means that no column has been set, since zero could be a real one.
    /// </summary>
    public int X { get; set; } = int.MinValue;

    public int Y { get; set; } = int.MinValue;

    /// <summary>
    /// Set explicitly, because the enum's zero value is M4Square.
    /// </summary>
    public PatternSolutionData.MatchType MatchType { get; set; } = PatternSolutionData.MatchType.None;

    /// <summary>Where the bonus may go as well.</summary>
    public Slot[] FavoriteSlots { get; } = [];

    public readonly int CountChips => _contents.Count;

    public bool HasIngredient { get; private set; }

    /// <summary>
    /// This is the live list, not a copy, so later changes to the contents show through.
    /// </summary>
    public readonly IReadOnlyList<BaseSlotContent> Contents => _contentsList;

    public Slot? CentralSlot
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>
    /// Reading this writes: an empty BombSlot is filled from CentralSlot and keeps that value from
    /// then on. On a copy of the struct only the copy remembers it.
    /// </summary>
    public Slot? FoundCentralSlot => BombSlot ??= CentralSlot;

    public static bool operator ==(Solution a, Solution b) => a.Equals(b);

    public static bool operator !=(Solution a, Solution b) => !a.Equals(b);

    /// <summary>
    /// Null fails both tests, so an empty slot is not allowed.
    /// </summary>
    public static bool IsAllowedForCentralSlotContent(BaseSlotContent? content) =>
        IsDefaultChip(content) || IsColoredNotLayeredDestroyableChip(content);

    public static bool IsDefaultChip(BaseSlotContent? content) => content is IDefaultChip and not BaseBlock;

    /// <summary>
    /// All the conditions must hold together, so a coloured chip that is also ILayered is refused
    /// here.
    /// </summary>
    public static bool IsColoredNotLayeredDestroyableChip(BaseSlotContent? content) =>
        content is BaseChip and IDestroyable and IColoredMatchable and not ILayered;

    public void AddContent(BaseSlotContent slotContent) => throw new NotImplementedException();

    public void AddContents(IEnumerable<BaseSlotContent> contents)
    {
        foreach (var content in contents)
            AddContent(content);
    }

    public void RemoveContent(BaseSlotContent slotContent) => throw new NotImplementedException();

    public MatchData GetMatchData() => throw new NotImplementedException();

    /// <summary>Hits everything that takes part.</summary>
    public void MatchContent(HitReason reason, SessionInfo sessionInfo) => throw new NotImplementedException();

    public readonly bool Equals(Solution other) => throw new NotImplementedException();

    public readonly override bool Equals(object? obj) => obj is Solution other && Equals(other);

    public readonly override int GetHashCode() => throw new NotImplementedException();
}
