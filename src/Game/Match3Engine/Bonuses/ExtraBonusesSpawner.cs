/*
 * Spawns bonuses on the field outside normal matching, in two ways: amulet bonuses need no
 * arguments, while extra bonuses come as a list with a delay between spawns. The number of free
 * slots for amulets can be asked for separately.
 */
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Places bonuses that did not come from a match: of amulets, bought moves and rewards.</summary>
public sealed class ExtraBonusesSpawner(
    Slots slots,
    Match3Field match3Field,
    ISound soundModule,
    IAssets assets,
    Content content,
    IMatch3ResourcesProvider match3ResourcesProvider,
    IMatch3Module match3Module,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    IMatch3SessionInfoModule sessionInfoModule,
    ColorChipHitterWithSlotDetach colorChipHitterWithSlotDetach,
    HintController hintController) : IDisposable
{
    /// <summary>
    /// As a public constant it is compiled into its users.
    /// </summary>
    public const int FAKE_TOKEN_ID = -1;

    public void Dispose() => throw new NotImplementedException();

    public void SpawnAmuletsBonuses() => throw new NotImplementedException();

    public int GetFreeForSpawnAmuletsBonusesSlotsCount() => throw new NotImplementedException();

    /// <summary>
    /// The callback is optional, so callers that need no signal can omit it.
    /// </summary>
    public void SpawnExtraBonuses(List<ExtraBonusSpawnData> extraBonusSpawnDatas, float delayBetweenSpawn, Action? onComplete = null) =>
        throw new NotImplementedException();
}
