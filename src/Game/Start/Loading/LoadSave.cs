using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.FixSaveState.Impl;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.Welcome;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Brings the player's save into its present form, and the tokens that it counts into play.</summary>
public sealed class LoadSave : LabelledProcess
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private FixSaveStateModule _fixSaveStateModule = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private SignalBus _signalBus = null!;

    public override string NameAnalytics => "LoadSave";

    public override ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        // Only until the fixes is it known that the player is new. No fix changes what they own.
        if (_saveStateProvider.GameProgressSave.IsFirstGameStart)
        {
            _saveStateProvider.GameProgressSave.SetFirstStartDate();
            _signalBus.Fire(new OnFirstStartSignal());
            _tokens.Initialize();
            _tokens.FireStartingTokenAmountChangedSignal();
        }
        _fixSaveStateModule.Initialize();
        _tokens.Initialize();
        return ValueTask.FromResult<Container?>(null);
    }
}
