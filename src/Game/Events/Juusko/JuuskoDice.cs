namespace Orvat.HollinOfUsko.Juusko;

public sealed class JuuskoDice : IJuuskoDice
{
    public const int MIN_VALUE_INCLUSIVE = 1;
    public const int MAX_VALUE_EXCLUSIVE = 7;

    private const int NoOverride = -1;

    private readonly RandomSource _random = new((ulong)Device.UtcNow.Ticks);
    private int _overrideValue = NoOverride;

    public int RollValue() => Roll(MIN_VALUE_INCLUSIVE, MAX_VALUE_EXCLUSIVE);

    public int RollValue(float probability, int minValue) =>
        _random.NextFloat() < probability ? Roll(minValue, MAX_VALUE_EXCLUSIVE) : Roll(MIN_VALUE_INCLUSIVE, minValue);

    public void OverrideNextValue(int value) => _overrideValue = value;

    private int Roll(int from, int below)
    {
        var value = _random.Range(from, below);
        if (_overrideValue >= MIN_VALUE_INCLUSIVE)
            value = _overrideValue;
        _overrideValue = NoOverride;
        // No prison can ask for more than the die has.
        return Math.Clamp(value, MIN_VALUE_INCLUSIVE, MAX_VALUE_EXCLUSIVE - 1);
    }
}

/// <inheritdoc cref="IRandomJuuskoSector"/>
public sealed class RandomJuuskoSector : IRandomJuuskoSector
{
    private const int NoOverride = -1;

    private readonly RandomSource _random = new((ulong)Device.UtcNow.Ticks + 1);
    private int _overrideValue = NoOverride;

    public JuuskoSectorType GetRandomSectorType(JuuskoConfig config)
    {
        var types = GetSectorTypesFromConfig(config);
        return types.Count == 0 ? JuuskoSectorType.None : types[_overrideValue >= 0 && _overrideValue < types.Count ? _overrideValue : _random.Next(types.Count)];
    }

    public void OverrideNextValue(int index) => _overrideValue = index;

    public IReadOnlyList<JuuskoSectorType> GetSectorTypesFromConfig(JuuskoConfig config) =>
        [.. config.Sectors.Select(sector => sector.SectorType).Where(type => type.Type is not (JuuskoSectorTypes.Random or JuuskoSectorTypes.Points))];
}
