using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.Loader.Impl;
using Orvat.HollinOfUsko.Main;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Lets testers choose at the start which of the two games goes on.</summary>
public sealed class SaveSyncDialogLoaderProcess : LabelledProcess
{
    [Inject] private ISaveSyncModule _saveSyncModule = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ConfigProvider _configProvider = null!;

    [Authored] private SceneObject _dialogEnableSaveSync = null!;

    public override string NameAnalytics => "SaveSyncDialogLoaderProcess";

    public override bool IsForPlayer => true;

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        if (!_saveSyncModule.IsEnabled || !CheatsInstaller.CanEnableCheats(_configProvider.GetConfig()))
            return null;
        await _viewStack.ShowModalView(new ViewData(_dialogEnableSaveSync, LayersId.CrossScene));
        await _viewStack.WaitForStackRelease();
        return null;
    }
}

public sealed class SaveSyncDialog : Component
{
    [Inject] private ISaveSyncModuleForceSelect _saveSync = null!;

    [Authored] private IView _window = null!;
    [Authored] private Button _localButton = null!;
    [Authored] private Button _localWithoutPurchasesButton = null!;
    [Authored] private Button _remoteButton = null!;

    protected override void OnWake()
    {
        _localButton.Clicked += () => Choose(_saveSync.ForceSelectionLocalSave, areMerged: true);
        _localWithoutPurchasesButton.Clicked += () => Choose(_saveSync.ForceSelectionLocalSave, areMerged: false);
        _remoteButton.Clicked += () => Choose(_saveSync.ForceSelectionRemoteSave, areMerged: true);
    }

    private void Choose(Action choose, bool areMerged)
    {
        choose();
        MergePurchasesSyncAction.MergePurchasesEnabled = areMerged;
        _window.Hide();
    }
}
