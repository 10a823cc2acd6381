namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How many instances of a template are made ahead.</summary>
public enum Pooling
{
    Disable = 0,
    Enable = 1,
    PreloadSlotsCount = 2,
    PreloadHalfSlotsCount = 3,
    PreloadThirdSlotsCount = 4,
    PreloadFourthSlotsCount = 5,
    PreloadFive = 6,
    PreloadTen = 7,
    PreloadFifteen = 8,
    PreloadTwo = 9,
    Preload110PercentSlotsCount = 10,
    PreloadThree = 11,
}
