using Orvat.DeveVudodad.WhatsNew.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Notes in the save which version played it last, and after an update that there is news to tell.</summary>
public sealed class GameVersionSaveStateProcess : LabelledProcess
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private Lazy<WhatsNewStoryPointEventSender> _whatsNewStoryPointEventSender = null!;

    public override string NameAnalytics => "GameVersionSaveStateProcess";

    public override ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        var save = _saveStateProvider.GetSave();
        var (former, running) = (save.CurrentGameVersion, Device.ApplicationVersion);
        if (former != running || save.PreviousGameVersion.Length == 0)
            save.PreviousGameVersion = former;
        if (former != running && former.Length > 0)
        {
            save.NeedShowWhatsNewDialog = true;
            save.PushNotificationsSave?.NeedShowPermissionPromptAfterUpdate = true;
        }
        save.CurrentGameVersion = running;
        _saveStateProvider.Save(save);
        if (save.NeedShowWhatsNewDialog)
            _whatsNewStoryPointEventSender.Value.TrySendOnStart();
        return ValueTask.FromResult<Container?>(null);
    }
}
