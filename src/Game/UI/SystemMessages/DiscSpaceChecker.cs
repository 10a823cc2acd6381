using Orvat.Framework.Data;
using Orvat.Framework.SystemMessages;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.SystemMessage.Impl;

/// <summary>
/// Looks before each change of scene whether progress can still be saved. A warning comes once a visit; whoever plays on with a full disc hears no more
/// of it until the next start.
/// </summary>
public sealed class DiscSpaceChecker(Lazy<ISystemMessages> systemMessages, IDiscSpaceRemoteConfig config, IDiscSpaceUtils discSpaceUtils)
    : IDiscSpaceChecker, IInitializable, IDisposable
{
    private bool _isWarning;
    private bool _isPlayingOn;

    private bool HasWarning => config.LowDiscSpaceCriticalBorder < config.LowDiscSpaceWarningBorder;

    public void Initialize()
    {
        _isWarning = HasWarning;
        ApplicationEvents.PauseChanged += OnPauseChanged;
    }

    public void Dispose() => ApplicationEvents.PauseChanged -= OnPauseChanged;

    public async Task CheckDiscSpace()
    {
        if (_isPlayingOn)
            return;
        if (_isWarning && discSpaceUtils.GetAvailableSpace() < config.LowDiscSpaceWarningBorder)
        {
            await systemMessages.Value.ShowLowDiskSpace();
            _isWarning = false;
        }
        if (discSpaceUtils.GetAvailableSpace() > config.LowDiscSpaceCriticalBorder)
            return;
        await systemMessages.Value.ShowNoDiskSpace();
        _isWarning = HasWarning;
        _isPlayingOn = discSpaceUtils.GetAvailableSpace() <= config.LowDiscSpaceCriticalBorder;
    }

    private void OnPauseChanged(bool isPaused) => _isWarning |= isPaused && HasWarning;
}
