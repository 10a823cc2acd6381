/*
 * Maps a number of failed attempts to extra moves, with the data kept in content and not in code.
 * Its use lies between Initialize and Dispose, so questions for a count belong there.
 */
using Orvat.DeveVudodad.LevelsChart;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Reads the extra moves after failed attempts from content.</summary>
public sealed class ExtraMovesByFailsModule(
    ExtraMovesByFailsResourcesData resourcesData, IAssets assets, ILevelsChart levelsChart) : IExtraMovesModule, IInitializable, IDisposable
{
    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public int GetExtraMovesByFailsCount(int failsCount) => throw new NotImplementedException();
}
