using Google.Protobuf.WellKnownTypes;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Loader.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

/// <summary>Tells those who asked for the account to be deleted that it still can be stopped, or that the time has come.</summary>
public sealed class DeleteAccountLoaderProcess : LabelledProcess
{
    [Authored] private TemplateReference _dialogDeleteAccountCancelDeletion = new();
    [Authored] private TemplateReference _dialogDeleteAccountDeletion = new();

    [Inject] private IDeleteAccountModule _deleteAccountModule = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private RemoteConfig _remoteConfig = null!;

    public override string NameAnalytics => "DeleteAccountLoaderProcess";

    public override bool IsForPlayer => true;

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        if (!_deleteAccountModule.TryGetDeleteAccountRecord(out var record))
            return null;
        var border = Timestamp.FromDateTime(Device.UtcNow.AddDays(-_remoteConfig.DelayBeforeAccountDeletion));
        var dialog = record.Date > border ? _dialogDeleteAccountCancelDeletion : _dialogDeleteAccountDeletion;
        await _viewStack.ShowModalView(new ViewData(dialog, LayersId.CrossScene));
        await _viewStack.WaitForStackRelease();
        return null;
    }
}
