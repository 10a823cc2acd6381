using Newtonsoft.Json;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>What a pass remembers. Saves hold it by these names.</summary>
public sealed class BattlePassState
{
    /// <summary>With its gold track.</summary>
    public bool IsPurchased { get; set; }

    /// <summary>The bundle that sells it to this player; empty until it is on sale.</summary>
    public string OfferName { get; set; } = "";

    public List<BattlePassBundle> BattlePassBundles { get; set; } = [];

    /// <summary>What the icon has shown, so that it shows only what is new.</summary>
    public BattlePassProgressData HudProgressData { get; set; }

    /// <summary>The same for the window.</summary>
    public BattlePassProgressData WindowProgressData { get; set; }

    /// <summary>How far the window has shown the whole row open: the place of the last gift, and no points.</summary>
    public BattlePassProgressData GlobalProgressData { get; set; }

    public BattlePassSafeData SafeData { get; set; }

    public bool IsStartedByOnboardingCalendar { get; set; }

    public int CollectedPointsFromLastLevel { get; set; }
}

/// <param name="CurrentGlobalProgress">The place of the gift that points open now; that of the last one when all are open.</param>
/// <param name="CurrentStepCollectedPoints">Those that it has.</param>
public readonly record struct BattlePassProgressData(int CurrentGlobalProgress, int CurrentStepCollectedPoints);

/// <summary>The crystals behind the last gift: as they are, and as window and icon have shown them.</summary>
public readonly record struct BattlePassSafeData(
    int RealCollectedCrystals,
    int RealCollectedPoints,
    int VisibleCollectedCrystalsForWindow,
    int VisibleCollectedPointsForWindow,
    int VisibleCollectedCrystalsForHud,
    int VisibleCollectedPointsForHud)
{
    [JsonIgnore]
    public bool HasProgressForWindow => (RealCollectedCrystals, RealCollectedPoints) != (VisibleCollectedCrystalsForWindow, VisibleCollectedPointsForWindow);

    [JsonIgnore]
    public bool HasProgressForHud => (RealCollectedCrystals, RealCollectedPoints) != (VisibleCollectedCrystalsForHud, VisibleCollectedPointsForHud);
}
