using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3Engine;

public sealed class SlotWaveTests
{
    /// <summary>Waves are parted by "|", an entry without a slot is "-".</summary>
    [Theory]
    [InlineData(WaveDirection.Row, WaveOptions.None, "00 10 20|01 11 21|||")]
    [InlineData(WaveDirection.Column, WaveOptions.InverseOrder, "01 00|11 10|21 20||")]
    [InlineData(WaveDirection.DiagonalFromBottom, WaveOptions.None, "00|10 01|20 11 -|- 21 - -|- - - - -")]
    [InlineData(WaveDirection.DiagonalFromTop, WaveOptions.None, "-|- 01|- 11 00|- 21 10|- - 20")]
    public void AFieldFallsIntoLines(WaveDirection direction, WaveOptions options, string expected)
    {
        List<SlotSettings> field = [new(0, 0), new(1, 0), new(2, 0), new(0, 1), new(1, 1), new(2, 1)];
        var waves = SlotWave.Wave.CalculateAll(field, new Slots(), new Int2(3, 2), direction, options);
        Assert.Equal(expected, string.Join('|', waves.Select(wave =>
            string.Join(' ', wave.Slots.Select(slot => slot is null ? "-" : $"{slot.position.x}{slot.position.y}")))));
    }
}
