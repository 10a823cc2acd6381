using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Help was left.</summary>
/// <param name="Exit">What the player did there first.</param>
public sealed record SupportSignal(string Exit, string Error, int StepTime);

[Event("dlg_support")]
public sealed record DlgSupport(int StepTime, [OneOf("close", "view_messages", "contact_as", "help_center", "back", "unknown")] string Exit, string Error) : EventData;

public sealed class ZendeskAnalyticsComponent : FrameworkBehaviour<ZendeskModule>
{
    [Inject] private ZendeskModule _module = null!;
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private CustomZendeskMenu _menu = null!;
    [Authored] private Button _closeButton = null!;

    private string _exit = "unknown";

    protected override void OnStart()
    {
        _module.Error = "";
        _closeButton.Clicked += () => _exit = "close";
    }

    protected override void OnUpdate()
    {
        if (Engine.Input.WentDown(Key.Escape))
            _exit = "back";
    }

    protected override void OnDestroy() => _signalBus.Fire(new SupportSignal(
        _menu.Choice.Length > 0 ? _menu.Choice : _exit, _module.Error, WindowVisit.Take(SceneObject).StepTime));
}
