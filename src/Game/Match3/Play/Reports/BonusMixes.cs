using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Which bonuses the player brought together in a level, and how many chips their rainbows hit.</summary>
internal sealed class BonusMixes
{
    public const int Rocket = 1;
    public const int Boomerang = 3;
    public const int Bomb = 4;
    public const int Rainbow = 5;

    /// <summary>A simple chip, or none.</summary>
    public const int Nothing = 0;

    private const int HorizontalRocket = 2;

    private readonly Dictionary<(int First, int Second), (int Count, int Targets)> _mixes = [];

    public void Add(BaseChip? first, BaseChip? second, int targets = 0)
    {
        var pair = Order(KindOf(first), KindOf(second));
        var (count, sum) = _mixes.GetValueOrDefault(pair);
        _mixes[pair] = (count + 1, sum + targets);
    }

    public string Count(int first, int second) => $"{_mixes.GetValueOrDefault(Order(first, second)).Count}";

    public string CountWithTargets(int partner)
    {
        var (count, targets) = _mixes.GetValueOrDefault(Order(Rainbow, partner));
        return $"{count}:{targets}";
    }

    private static (int First, int Second) Order(int first, int second) => first < second ? (first, second) : (second, first);

    private static int KindOf(BaseChip? chip) => chip?.Match3ChipType switch
    {
        HorizontalRocket or Rocket => Rocket,
        Boomerang => Boomerang,
        Bomb => Bomb,
        Rainbow => Rainbow,
        _ => Nothing,
    };
}
