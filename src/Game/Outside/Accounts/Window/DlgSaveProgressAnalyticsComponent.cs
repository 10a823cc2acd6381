/*
 * Gathers the clicks in the window and sends them in one signal with the exit, the signed-in
 * providers and the visit. The first exit wins until Reset begins a new visit, so
 * SaveProgressWindow calls Fire before it shows a dialog and Reset after it.
 */
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Tells once how the window with the player's code was left. What follows an error counts as a new visit.</summary>
public sealed class DlgSaveProgressAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private INakamaSocialAuth _nakamaSocialAuth = null!;

    [Authored] private Button _closeButton = null!;
    [Authored] private OuterTapFocus _outerTapFocus = null!;

    private readonly List<string> _clicks = [];
    private bool _isExitRegisterOnce;

    public Guid OperationId { get; private set; }

    public static string Describe(IEnumerable<SocialAuthProviderTypes> providers) => string.Join(':', providers);

    /// <summary>The player wants to sign in.</summary>
    public void Fire() => Fire("start_sync");

    public void AddClick(string click) => _clicks.Add(click);

    public void Reset()
    {
        // SaveProgressWindow puts this id into its own signals too, which ties them to the visit.
        OperationId = Guid.NewGuid();
        _isExitRegisterOnce = false;
        _clicks.Clear();
        WindowVisit.Take(SceneObject);
    }

    protected override void OnWake()
    {
        base.OnWake();
        Reset();
        _closeButton.Clicked += () => Fire("close");
        _outerTapFocus.OnOuterTapClosed += () => Fire("outside");
    }

    /// <summary>
    /// Counts only if no exit was told before: after "close" the flag is set and "unknown" is
    /// dropped.
    /// </summary>
    protected override void OnDestroy() => Fire("unknown");

    private void Fire(string exit)
    {
        if (_isExitRegisterOnce)
            return;
        _isExitRegisterOnce = true;
        _signalBus.Fire(new DlgSaveProgressSignal(
            string.Join(", ", _clicks), Describe(_nakamaSocialAuth.GetLoggedProviders()), exit, WindowVisit.Take(SceneObject), OperationId));
    }
}
