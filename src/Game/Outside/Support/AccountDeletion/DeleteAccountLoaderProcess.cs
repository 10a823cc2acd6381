using Google.Protobuf.WellKnownTypes;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Loader.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

/// <summary>Tells those who asked for the account to be deleted that it still can be stopped, and everybody whose account is gone that it is.</summary>
public sealed class DeleteAccountLoaderProcess : LabelledProcess
{
    [Authored] private TemplateReference _dialogDeleteAccountCancelDeletion = new();
    [Authored] private TemplateReference _dialogDeleteAccountDeletion = new();

    [Inject] private IDeleteAccountModule _deleteAccountModule = null!;
    [Inject] private DeletedAccount _deletedAccount = null!;
    [Inject] private INakamaRemoteConfig _serverConfig = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private RemoteConfig _remoteConfig = null!;
    [Inject] private SignalBus _signalBus = null!;

    public override string NameAnalytics => "DeleteAccountLoaderProcess";

    public override bool IsForPlayer => true;

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        _deleteAccountModule.TryGetDeleteAccountRecord(out var record);
        if (_deletedAccount.IsNews || record is not null && IsOver(record))
        {
            await Show(_dialogDeleteAccountDeletion);
            ForgetWishes();
        }
        else if (record is not null)
        {
            await Show(_dialogDeleteAccountCancelDeletion);
        }
        return null;
    }

    /// <summary>People run a shared server, and take their time. As long as they didn't delete the account it is there, whatever the date.</summary>
    private bool IsOver(DeleteAccountRecord record) =>
        !_serverConfig.IsServerShared() && record.Date <= Timestamp.FromDateTime(Device.UtcNow.AddDays(-_remoteConfig.DelayBeforeAccountDeletion));

    private void ForgetWishes()
    {
        while (_deleteAccountModule.TryGetDeleteAccountRecord(out var record))
            record.IsCanceled = true;
        _signalBus.Fire(new SaveSignal(SaveTrigger.DeleteAccount));
        _deletedAccount.IsNews = false;
    }

    private async Task Show(TemplateReference dialog)
    {
        await _viewStack.ShowModalView(new ViewData(dialog, LayersId.CrossScene));
        await _viewStack.WaitForStackRelease();
    }
}
