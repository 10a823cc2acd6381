namespace Orvat.Framework.Gui;

/// <summary>How many pixels a cut-out may take from each side of a screen that still counts as whole.</summary>
public readonly struct SafeScreenToleranceData
{
    [Authored] private readonly float _maxLeftDiff;
    [Authored] private readonly float _maxRightDiff;
    [Authored] private readonly float _maxBottomDiff;
    [Authored] private readonly float _maxTopDiff;

    public SafeScreenToleranceData(float maxLeftDiff, float maxRightDiff, float maxBottomDiff, float maxTopDiff)
    {
        _maxLeftDiff = maxLeftDiff;
        _maxRightDiff = maxRightDiff;
        _maxBottomDiff = maxBottomDiff;
        _maxTopDiff = maxTopDiff;
    }

    public float MaxLeftDiff => _maxLeftDiff;

    public float MaxRightDiff => _maxRightDiff;

    public float MaxBottomDiff => _maxBottomDiff;

    public float MaxTopDiff => _maxTopDiff;
}

[Flags]
public enum ScreenSide
{
    Left = 1,
    Right = 2,
    Top = 4,
    Bottom = 8,
}
