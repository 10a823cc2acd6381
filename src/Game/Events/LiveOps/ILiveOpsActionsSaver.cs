using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.DeveVudodad.LiveOps;

public interface ILiveOpsActionsSaver
{
    /// <summary>Puts what the running actions remember into the document.</summary>
    void SyncLiveOpsActionsSave(SaveState saveState);
}
