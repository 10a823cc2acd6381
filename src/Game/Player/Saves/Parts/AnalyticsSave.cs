using Orvat.Framework.Analytics;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class AnalyticsSave : IAnalyticsSave, ISavesPart
{
    public bool WasRemoteConfigHashInPast(string hash) => LastRemoteConfigHashes.Contains(hash);

    public void SaveRemoteConfigHash(string hash) => LastRemoteConfigHashes.Add(hash);

    public bool HasLoggedTweaksHash(string hash) => LoggedTweaksHashes.Contains(hash);

    public void AddLoggedTweaksHash(string hash) => LoggedTweaksHashes.Add(hash);
}
