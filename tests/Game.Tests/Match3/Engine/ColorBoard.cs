/*
 * Builds a small board of coloured chips from text, so that tests can work on real slots and chips
 * without loading a level. The constructor lays out the slots, registers them, fills them with
 * chips and then makes a MovesFinder over the same slots. EngineServices does the wiring beneath
 * and is disposed with the board.
 */
using NSubstitute;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Game.Tests.Match3Engine;

/// <summary>A field of colour chips without a level around it.</summary>
internal sealed class ColorBoard : IDisposable
{
    /// <summary>A letter for each chip, "." for a free slot; rows as they look.</summary>
    public ColorBoard(string field)
    {
        // The first row of text is the top one, while y counts from the bottom: in "r.|bg" the r
        // lands at (0, 1) and the b at (0, 0). The first row sets the width, so the rows must be
        // equally long.
        var rows = field.Split('|');
        var all = new List<Slot>();
        for (var y = 0; y < rows.Length; y++)
            for (var x = 0; x < rows[0].Length; x++)
            {
                var slot = Services.Content.Emit<Slot>("slot")!;
                slot.position = new Int2(x, y);
                slot.Transform.Position = new Vector3(x, y, 0);
                all.Add(slot);
            }
        // The grid is registered as a whole, once each slot has its position and before the first
        // chip is set up in one.
        Services.Slots.InitializeAll(all, new Int2(rows[0].Length, rows.Length));
        Services.Slots.ResetAlignmentSlotsDictionaries();
        foreach (var slot in all)
            if (rows[^(slot.Y + 1)][slot.X] is not '.' and var letter)
                Add(slot, Colors[letter]);

        // The resources are the substitute that EngineServices bound; the answers are added here,
        // ahead of the finder that receives it.
        var resources = Services.Container.Resolve<IMatch3ResourcesProvider>();
        resources.SolutionPatterns.Returns(Assets.Load<PatternsRules>("patterns")!);
        resources.MoveHintPrioritiesConfig.Returns(new Match3MoveHintPrioritiesConfig());
        resources.MixesConfig.Returns(new BombMixesConfig());
        Moves = new MovesFinder(Services.Slots, resources, Services.Session);
    }

    /// <summary>
    /// An initializer runs before the constructor body, which already emits from these services.
    /// The patterns text is no Object template, so it stays out of the catalogue and is loaded by
    /// name instead.
    /// </summary>
    public EngineServices Services { get; } = new(
        """_slotSize="1" _chipOutOffset="0.3" _colorChipFirstStageHitDuration="0.2" _colorChipSecondStageHitDuration="0.3" _playFirstStageTweenClip="true" """,
        ("slot", "<Object><Slot/></Object>"),
        ("chip", """<Object><ColorChip _pooling="enable" _canBeShuffled="true" _view="#View"/><Object name="View"><ColorChipView/></Object></Object>"""),
        ("patterns", """
            <PatternsRules>
              <_patternSolutionDatas>
                <PatternSolutionData _patternMatchType="m5" _pattern="Point Point Favorite Point Point"/>
                <PatternSolutionData _patternMatchType="m4Square" _pattern="Point Point; Point Point"/>
                <PatternSolutionData _patternMatchType="m3" _pattern="Point Point Point"/>
                <PatternSolutionData _patternMatchType="m3" _pattern="Point; Point; Point"/>
              </_patternSolutionDatas>
            </PatternsRules>
            """));

    public MovesFinder Moves { get; }

    public Slot this[int x, int y] => Services.Slots[x, y]!;

    /// <summary>
    /// A letter that is missing here, a blank included, makes the constructor throw.
    /// </summary>
    private static Dictionary<char, ItemColor> Colors { get; } = new()
    {
        ['r'] = ItemColor.Red,
        ['g'] = ItemColor.Green,
        ['b'] = ItemColor.Blue,
        ['y'] = ItemColor.Yellow,
    };

    public ColorChip Add(Slot slot, ItemColor color)
    {
        var chip = Services.Content.Emit<ColorChip>("chip")!;
        chip.Color = color;
        chip.Setup(slot);
        return chip;
    }

    public void Dispose() => Services.Dispose();
}
