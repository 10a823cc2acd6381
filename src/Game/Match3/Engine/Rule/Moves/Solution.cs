/*
 * Collects the contents of one match and works out where its bonus goes. Contents come in through
 * AddContent, which drops duplicates, marks the content and keeps the colour up to date.
 * CentralSlot checks the wished slot and searches for another if its content may not be replaced;
 * FoundCentralSlot then fixes the answer in BombSlot. GetMatchData describes the match, and
 * MatchContent hits it. Being a struct, it is copied on assignment: a slot or content set on one
 * copy is not seen by another.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>One match: what takes part in it, and the bonus it makes.</summary>
public struct Solution : IEquatable<Solution>
{
    // Replaced with each change, so that no copy sees what another one adds.
    private BaseSlotContent[] _contents = [];
    private Slot? _centralSlot;

    /// <summary>
    /// Goes through AddContent, so a first content sets the mark, the colour and HasIngredient like
    /// a later one.
    /// </summary>
    public Solution(BaseSlotContent? content = null)
    {
        if (content is not null)
            AddContent(content);
    }

    /// <summary>
    /// Starts without contents; they have to be added afterwards. The central slot is a wish that
    /// CentralSlot tests when it is read.
    /// </summary>
    public Solution(Slot? centralSlot, Slot[] favoriteSlots, BaseChip? bomb, PatternSolutionData.MatchType matchType, int potential)
    {
        _centralSlot = centralSlot;
        FavoriteSlots = favoriteSlots;
        Bomb = bomb;
        MatchType = matchType;
        Potential = potential;
    }

    /// <summary>
    /// The explicit null picks the constructor above. A bare new() would give the struct's default
    /// value, in which _contents is null.
    /// </summary>
    public static Solution Empty => new(null);

    /// <summary>The worth of the match for hints.</summary>
    public int Potential { get; set; }

    public ItemColor Color { get; set; } = ItemColor.Unknown;

    /// <summary>The bonus that the match makes, as a template.</summary>
    public BaseChip? Bomb { get; set; }

    public Slot? BombSlot { get; set; }

    public int X { get; set; } = int.MinValue;

    public int Y { get; set; } = int.MinValue;

    public PatternSolutionData.MatchType MatchType { get; set; } = PatternSolutionData.MatchType.None;

    /// <summary>Where the bonus may go as well.</summary>
    public Slot[] FavoriteSlots { get; } = [];

    /// <summary>
    /// Counts whatever AddContent took, without looking at its type.
    /// </summary>
    public readonly int CountChips => _contents.Length;

    public bool HasIngredient { get; private set; }

    /// <summary>
    /// A list taken earlier keeps its items, since adding and removing build a new array.
    /// </summary>
    public readonly IReadOnlyList<BaseSlotContent> Contents => _contents;

    /// <summary>Where the bonus goes. It never replaces anything but a plain chip.</summary>
    public Slot? CentralSlot
    {
        get
        {
            // A null slot has no content and so fails the test too. The result is stored because
            // the search may choose at random, and repeated reads should agree.
            if (!IsAllowedForCentralSlotContent(_centralSlot.OrNone()?.GetTopContent()))
                _centralSlot = FindCenteredSlot();
            return _centralSlot;
        }
        set => _centralSlot = value;
    }

    /// <summary>
    /// The first slot found stays in BombSlot, even if its content changes later. While the result
    /// is null, the next read searches again.
    /// </summary>
    public Slot? FoundCentralSlot => BombSlot ??= CentralSlot;

    public static bool operator ==(Solution a, Solution b) => a.Equals(b);

    public static bool operator !=(Solution a, Solution b) => !a.Equals(b);

    public static bool IsAllowedForCentralSlotContent(BaseSlotContent? content) =>
        IsDefaultChip(content) || IsColoredNotLayeredDestroyableChip(content);

    public static bool IsDefaultChip(BaseSlotContent? content) => content is IDefaultChip and not BaseBlock;

    public static bool IsColoredNotLayeredDestroyableChip(BaseSlotContent? content) =>
        content is BaseChip and IDestroyable and IColoredMatchable and not ILayered;

    public void AddContent(BaseSlotContent? slotContent)
    {
        if (slotContent is null)
        {
            Log.Warning("#Solution#slotContent is empty");
            return;
        }
        // The same object, or an equal short name on the same cell, counts once. Equals relies on
        // there being no duplicates.
        foreach (var known in _contents)
            if (known == slotContent || AreSame(known, slotContent))
                return;
        HasIngredient |= slotContent is IngredientChip;
        // The mark sits on the content itself, so it shows through whichever copy of the solution
        // holds it.
        slotContent.IsContainedInSolution = true;
        if (slotContent is IColoredMatchable colored)
            Color = colored.Color;
        _contents = [.. _contents, slotContent];
    }

    public void AddContents(IEnumerable<BaseSlotContent?> contents)
    {
        foreach (var content in contents)
            AddContent(content);
    }

    public void RemoveContent(BaseSlotContent slotContent)
    {
        slotContent.IsContainedInSolution = false;
        _contents = Array.FindAll(_contents, content => content != slotContent);
    }

    /// <summary>
    /// Without a BombSlot a slot is searched for but not stored, and the last argument is false.
    /// </summary>
    public readonly MatchData GetMatchData() => new(_contents, BombSlot ?? FindCenteredSlot(), BombSlot is not null);

    /// <summary>Hits everything that takes part.</summary>
    public void MatchContent(HitReason reason, SessionInfo sessionInfo)
    {
        // Reading FoundCentralSlot here also fixes BombSlot, but only if there is a bonus to
        // place.
        var hit = new HitInfo(
            sessionInfo.rule?.MatchDate ?? 0, reason,
            ignoreLastMatchDate: (reason & HitReason.Reaction) != 0,
            centerCombination: Bomb is null ? null : FoundCentralSlot);
        // The loop holds the array it started with, so contents added or removed by a hit don't
        // disturb it.
        foreach (var content in _contents)
        {
            if (content.ParentSlot.OrNone() is not { } slot)
                continue;
            // An ingredient runs its own hit routine instead of a hit on its whole slot.
            if (content is IngredientChip)
                content.StartRoutine(content.StartHit(hit, slot, isForceDestroyHit: false));
            else
                slot.TryHit(hit);
        }
    }

    /// <summary>
    /// Compares contents as sets: [a, b] equals [b, a]. With equal lengths and no duplicates,
    /// looking in one direction is enough. Colour, bonus and slots don't count.
    /// </summary>
    public readonly bool Equals(Solution other)
    {
        if (_contents.Length != other._contents.Length)
            return false;
        foreach (var content in _contents)
            if (!other._contents.Contains(content))
                return false;
        return true;
    }

    public readonly override bool Equals(object? obj) => obj is Solution other && Equals(other);

    public readonly override int GetHashCode()
    {
        // XOR gives the same result in whatever order the contents come, as Equals requires.
        var hash = 0;
        foreach (var content in _contents)
            hash ^= content.GetHashCode();
        return hash;
    }

    private static bool AreSame(BaseSlotContent one, BaseSlotContent other) =>
        one.ParentSlot is { } slot && other.ParentSlot is { } otherSlot
        && slot.position == otherSlot.position && one.shortName == other.shortName;

    /// <summary>Best where the player swapped, then where the pattern likes it, then in the middle.</summary>
    private readonly Slot? FindCenteredSlot()
    {
        var allowed = Array.FindAll(_contents, IsAllowedForCentralSlotContent);
        foreach (var content in allowed)
            if (content.ParentSlot is { } slot && LevelRule.LastSwapped.Contains(slot))
                return slot;
        var favorites = Array.FindAll(FavoriteSlots, slot => IsAllowedForCentralSlotContent(slot.GetTopContent()));
        if (favorites.Length > 0)
            return favorites.GetRandom();
        // Keeps the index below in range. With 4 or 5 contents the middle is index 2.
        if (_contents.Length == 0)
            return null;
        var middle = _contents[_contents.Length / 2];
        return (IsAllowedForCentralSlotContent(middle) ? middle : allowed.GetRandom())?.ParentSlot;
    }
}
