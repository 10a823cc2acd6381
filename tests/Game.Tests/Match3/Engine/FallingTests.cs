/*
 * Drops chips on small fields drawn as text and compares where they come to rest. Build turns the
 * drawing into slots and chips, FallChips moves them step by step, and Draw turns the slots back
 * into text. The fall system is resolved after Build, when the session and the slots are in place.
 * A chip carries its letter as the name of its scene object, which is how Draw tells the chips
 * apart.
 */
using NSubstitute;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Game.Tests.Match3Engine;

public sealed class FallingTests : IDisposable
{
    private readonly EngineServices _services = new(
        """_slotSize="1" _chipVelocityPerSlot="4, 6, 8" _chipFallAcceleration="10" _chipOutOffset="0.3" _deltaChipVelocity="4" _chipScaleInFalling="0.9 1.1 1" """,
        ("slot", "<Object><Slot/></Object>"),
        ("chip", """<Object><MockColorChip _pooling="enable"/></Object>"""));

    /// <summary>A letter for each chip, "." for a free slot, a blank where there is none. The chips fall until all rest.</summary>
    [Theory]
    [InlineData("a|b|.|.", ".|.|a|b")]
    [InlineData("a| |.", "a| |.")]
    [InlineData("a |b.", ". |ba")]
    [InlineData(" a |.b.|...", " . |...|.ba")]
    [InlineData(" a | b | c |...", " . | . | . |acb")]
    public void ChipsFallStraightAndAsideOnlyWhereNothingComesFromAbove(string before, string after)
    {
        Build(before.Split('|'));
        var falling = _services.Container.Resolve<IFallSystem>();
        var gravity = _services.Container.Resolve<IFallingTargetSlotProvider>();
        // The number of steps is only an upper bound; the checks below confirm that nothing can
        // fall any more and that each chip sits exactly on its slot.
        for (var step = 0; step < 300; step++)
            falling.FallChips();
        Assert.Equal(after, Draw(before.Split('|')));
        Assert.False(gravity.IsAnyChipAbleToFallByGravity());
        Assert.All(_services.Slots.All, slot => Assert.Equal(Vector3.Zero, slot.Chip?.Transform.LocalPosition ?? Vector3.Zero));
    }

    /// <summary>A shuffle or the next move may cut the rest of the landing short.</summary>
    [Fact]
    public void AFallStretchesAChipUntilItLands()
    {
        Build(["a", ".", "."]);
        var falling = _services.Container.Resolve<IFallSystem>();
        // The chip is taken from the top slot before the fall, because it moves on to other slots
        // as it drops.
        var chip = _services.Slots[0, 2]!.Chip!;
        var tallest = 0f;
        for (; !chip.IsLanding; falling.FallChips())
            tallest = Math.Max(tallest, chip.Transform.LocalScale.Y);
        // 1.1 is the middle value of _chipScaleInFalling, the stretch in height. The scale must be
        // back to one as soon as the landing begins, not when it ends.
        Assert.Equal(1.1f, tallest, 0.01f);
        Assert.Equal(Vector3.One, chip.Transform.LocalScale);
    }

    public void Dispose() => _services.Dispose();

    private void Build(string[] rows)
    {
        var session = new SessionInfo(new LevelDesign(), 1, PresetColorChipData.Default, Substitute.For<IMatch3ResourcesProvider>(), _services.Session)
        {
            isPlaying = true,
            rule = Substitute.For<LevelRule>(),
        };
        _services.Session.CurrentSessionInfo.Returns(session);

        var slots = new List<Slot>();
        for (var y = 0; y < rows.Length; y++)
        {
            for (var x = 0; x < rows[0].Length; x++)
            {
                // A blank gets no slot at all, yet it still counts in the field size given to
                // InitializeAll, so the coordinates of the others don't shift.
                if (rows[^(y + 1)][x] == ' ')
                    continue;
                var slot = _services.Content.Emit<Slot>("slot")!;
                slot.position = new Int2(x, y);
                slot.Transform.Position = new Vector3(x, y, 0);
                slots.Add(slot);
            }
        }
        _services.Slots.InitializeAll(slots, new Int2(rows[0].Length, rows.Length));
        _services.Slots.ResetAlignmentSlotsDictionaries();
        foreach (var slot in slots)
        {
            var letter = rows[^(slot.Y + 1)][slot.X];
            if (letter == '.')
                continue;
            var chip = _services.Content.Emit<MockColorChip>("chip")!;
            chip.SceneObject.Name = $"{letter}";
            // The chip is moved to its slot before it is assigned, so that it starts the fall
            // without an offset.
            chip.Transform.Position = slot.Transform.Position;
            slot.Chip = chip;
        }
    }

    /// <summary>
    /// The old rows supply only the size; the letters come from the slots. The first row drawn has
    /// the greatest y, as in Build.
    /// </summary>
    private string Draw(string[] rows) => string.Join('|', rows.Select((row, index) =>
        string.Concat(row.Select((_, x) => _services.Slots[x, rows.Length - 1 - index] is { } slot ? slot.Chip?.SceneObject.Name ?? "." : " "))));
}
