using Google.Protobuf;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.Saves;

/// <summary>Answers every wish for a save, and writes only what changed since the last one.</summary>
public sealed class SignalActions(
    ISaveStateProvider saveStateProvider,
    SignalBus signalBus,
    ILiveOpsActionsSaver? liveOpsActionsSaver = null)
{
    /// <summary>The whole document: in a message's hash two changes can even out, and the order within maps doesn't count.</summary>
    private byte[] _written = [];

    private long _writtenTime;

    public void SaveLocalState(SaveSignal signal)
    {
        // Whoever fails to add the latest must not cost the player all the rest.
        Guarded.Run(() => signalBus.Fire(new BeforeSaveStateSignal(signal.SaveTrigger)));
        var save = saveStateProvider.GetSave();
        Guarded.Run(() => liveOpsActionsSaver?.SyncLiveOpsActionsSave(save));
        if (IsWritten(save) || !saveStateProvider.Save(save))
            return;
        _written = save.ToByteArray();
        _writtenTime = save.GameProgress?.LastSaveTime ?? 0;
        Log.Info("#Save# Save state on disc.");
    }

    /// <summary>But for the time of the save: else each wish for one would be a change.</summary>
    private bool IsWritten(SaveState save)
    {
        var time = save.GameProgress?.LastSaveTime ?? 0;
        save.GameProgress?.LastSaveTime = _writtenTime;
        if (save.ToByteArray().AsSpan().SequenceEqual(_written))
            return true;
        save.GameProgress?.LastSaveTime = time;
        return false;
    }
}
