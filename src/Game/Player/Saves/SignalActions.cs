using Google.Protobuf;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saves;

/// <summary>Answers every wish for a save, and writes only what changed since the last one.</summary>
public sealed class SignalActions(
    ISaveStateProvider saveStateProvider,
    SignalBus signalBus,
    ILiveOpsActionsSaver? liveOpsActionsSaver = null)
{
    /// <summary>The whole document: in a message's hash two changes can even out, and the order within maps doesn't count.</summary>
    private byte[] _written = [];

    public void SaveLocalState(SaveSignal signal)
    {
        // Whoever fails to add the latest must not cost the player all the rest.
        Guarded.Run(() => signalBus.Fire(new BeforeSaveStateSignal(signal.SaveTrigger)));
        var save = saveStateProvider.GetSave();
        Guarded.Run(() => liveOpsActionsSaver?.SyncLiveOpsActionsSave(save));
        if (save.ToByteArray().AsSpan().SequenceEqual(_written))
            return;
        // Only now, or the time alone would be a change. The newest save must stay the newest, also when the clock was turned back.
        save.GameProgress?.LastSaveTime = Math.Max(Device.UtcNow.Ticks, save.GameProgress.LastSaveTime + 1);
        if (!saveStateProvider.Save(save))
            return;
        _written = save.ToByteArray();
        Log.Info("#Save# Save state on disc.");
    }
}
