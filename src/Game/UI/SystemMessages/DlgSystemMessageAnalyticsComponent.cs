/*
 * Follows the state of the view beside it and fires a signal when that view starts to show or to
 * hide. SetData may first replace the authored message name with one from the opener.
 */
using Engine.Reactive;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.Framework.SystemMessages.Impl;

/// <summary>Tells when the message beside it comes and goes.</summary>
public sealed class DlgSystemMessageAnalyticsComponent : FrameworkBehaviour<SignalBus>, IDataConsumer
{
    [Inject] private SignalBus _signalBus = null!;

    /// <summary>What the message is called, unless whoever opens it says why.</summary>
    [Authored] private string _dlgType = "";

    public void SetData(IDataProvider? dataProvider) => _dlgType = dataProvider?.GetData<AnalyticDataProvider<string>>()?.Data ?? _dlgType;

    protected override void OnStart()
    {
        // The name is checked once, here, so one given by SetData must arrive before the start. A
        // nameless message is never reported. AddTo ends the subscription with this component.
        if (_dlgType.Length > 0)
            SceneObject.RequireComponent<IInitializableView>().State.Subscribe(OnStateChanged).AddTo(this);
    }

    private void OnStateChanged(ViewState state)
    {
        if (state == ViewState.Showing)
            SignalFire("show");
        else if (state == ViewState.Hiding)
            SignalFire("close");
    }

    private void SignalFire(string name)
    {
        var visit = WindowVisit.Take(SceneObject);
        _signalBus.Fire(new SystemMessageSignal(_dlgType, visit.StepTime, visit.TapInfo, name));
    }
}
