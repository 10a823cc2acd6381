using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saves;

/// <summary>Answers every wish for a save, and writes only what changed since the last one.</summary>
public sealed class SignalActions(
    ISaveStateProvider saveStateProvider,
    SignalBus signalBus,
    ILiveOpsActionsSaver? liveOpsActionsSaver = null)
{
    private int _writtenHash;

    public void SaveLocalState(SaveSignal signal)
    {
        signalBus.Fire(new BeforeSaveStateSignal(signal.SaveTrigger));
        var save = saveStateProvider.GetSave();
        liveOpsActionsSaver?.SyncLiveOpsActionsSave(save);
        if (save.GetHashCode() == _writtenHash || !saveStateProvider.Save(save))
            return;
        _writtenHash = save.GetHashCode();
        Log.Info("#Save# Save state on disc.");
    }
}
