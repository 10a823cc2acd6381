using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Loader;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Lets the quests have the player's stars. Begins anew after that, so that nothing of what they did is shown.</summary>
public sealed class ConvertStarsToQuestProgress : LabelledProcess
{
    [Inject] private Lazy<IQuests> _quests = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private SecondWave _secondWave = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    public override string NameAnalytics => "ConvertStarsToQuestProgress";

    public override ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        if (!_tokens.IsTokenExistAndPositiveAmount((int)TokenId.Stars))
            return ValueTask.FromResult<Container?>(null);
        // The quests begin with the events.
        _secondWave.Finish();
        _quests.Value.ConvertStarsToQuestProgress();
        _saveStateProvider.Save(_saveStateProvider.GetSave());
        throw new LoadingProcessRestartException("quests progress changed");
    }
}
