using Engine.UI;
using Google.Protobuf;
using Orvat.Analytics.Tech;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Welcome;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Lets each player agree to the terms before their first game.</summary>
public sealed class EndUserLicenseAgreement : LabelledProcess
{
    private const string PRELOADER_SAVE_NAME = "PreloaderSave";

    [Authored] private TemplateReference _userLicenseAgreementWindow = new();

    [Inject] private IPersistentDataPathManager _persistentDataPathManager = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private ITechAnalytics _techAnalytics = null!;
    [Inject] private IDeviceId _deviceId = null!;

    public override string NameAnalytics => "EndUserLicenseAgreement";

    public override bool IsForPlayer => true;

    private string SaveDataPath => Path.Combine(_persistentDataPathManager.PersistentDataPath, PRELOADER_SAVE_NAME);

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        if (File.Exists(SaveDataPath))
            return null;
        var start = GameTime.SinceStart;
        _techAnalytics.LogEvent(new TechEvent { Name = "tech_gdpr_dialog_opened", StringParameters = [new("device_id", _deviceId.Value())] });
        // However else the window was closed, that was no answer.
        string? answer;
        while ((answer = await _viewStack.ShowModalView<string>(new ViewData(_userLicenseAgreementWindow, LayersId.CrossScene))) is null)
            await Wait.NextUpdate(ct);
        WriteSave();
        var seconds = GameTime.SinceStart - start;
        _signalBus.Fire(new OnUserAgreementsDialog(answer, (int)seconds));
        _techAnalytics.LogEvent(new TechEvent
        {
            Name = "tech_gdpr_dialog_closed",
            StringParameters = [new("device_id", _deviceId.Value())],
            DoubleParameters = [new("time", seconds)],
        });
        return null;
    }

    /// <summary>Where the disc refuses it, the player is asked again at the next start.</summary>
    private void WriteSave()
    {
        try
        {
            SafeFile.WriteAllBytes(SaveDataPath, new PreloaderSave { IsUserPolicyAccepted = true }.ToByteArray());
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The agreement can't be kept: {exception.Message}");
        }
    }
}

public sealed class UserLicenseAgreementDialog : Component, IDataConsumer
{
    [Authored] private Button _acceptButton = null!;

    private IViewResolvePromise<string>? _promise;

    public void SetData(IDataProvider? dataProvider) => _promise = dataProvider?.GetData<IViewResolvePromise<string>>();

    protected override void OnEnable() => _acceptButton.Clicked += Accept;

    protected override void OnDisable() => _acceptButton.Clicked -= Accept;

    /// <summary>The answer tells which of the full texts the player has opened.</summary>
    private void Accept() => _promise?.TrySetResult(
        (TermsLink.WasRead(SceneObject, isPrivacy: false), TermsLink.WasRead(SceneObject, isPrivacy: true)) switch
        {
            (true, true) => "111",
            (true, false) => "101",
            (false, true) => "11",
            _ => "1",
        });
}
