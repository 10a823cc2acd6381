using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Characters.Impl;

public sealed record OnCharacterDialogStartSignal(string Type);

public sealed record OnCharacterDialogEndSignal(string Type, int StepTime, IReadOnlyList<TapData> TapInfo, bool WasSkipped);

public sealed record OnDlgCardSignal(string Type, int StepTime, IReadOnlyList<TapData> TapInfo);

/// <summary>Tells how long the player stays with each message and each card of the dialog beside it.</summary>
public sealed class CharactersDialogAnalyticsLogger : FrameworkBehaviour<CharactersModule>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private CharactersResourcesProvider _charactersResourcesProvider = null!;
    [Inject] private ILocalization _localizationModule = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    [Authored] private AnalyticsStepTimeGetter _analyticsStepTimeGetter = null!;
    [Authored] private AnalyticsTapInfoGetter _analyticsTapInfoGetter = null!;

    private string _dialogName = "";
    private int _currentStep;
    private DialogAction? _lastDialogAction;

    private string StepName => $"{_dialogName}_{_currentStep}";

    public void SetDialogName(string dialogName) => _dialogName = dialogName;

    /// <summary>Questions belong to the message before them.</summary>
    public void LogDialogStep(DialogAction dialogAction)
    {
        if (dialogAction is not (DialogMessage or CharacterFactAction))
            return;
        LogPreviousStepEnd(false);
        if (dialogAction is DialogMessage)
        {
            _currentStep++;
            _signalBus.Fire(new OnCharacterDialogStartSignal(StepName));
        }
        _analyticsStepTimeGetter.Clear();
        _analyticsTapInfoGetter.Clear();
        _lastDialogAction = dialogAction;
    }

    public void LogPreviousStepEnd(bool wasDialogSkipped)
    {
        var seconds = _analyticsStepTimeGetter.GetStepTime();
        switch (_lastDialogAction)
        {
            case DialogMessage:
                _signalBus.Fire(new OnCharacterDialogEndSignal(StepName, seconds, _analyticsTapInfoGetter.GetTapInfo(), wasDialogSkipped));
                break;
            case CharacterFactAction fact:
                var name = _localizationModule.GetText(_charactersResourcesProvider.GetCharacterDataById(fact.CharacterId).CharacterName);
                _signalBus.Fire(new OnDlgCardSignal($"{name}_{fact.NewFactText}", seconds, _analyticsTapInfoGetter.GetTapInfo()));
                if (!_saveStateProvider.NarrativeUserSave.WasNarrativeUserSignalSent)
                    _saveStateProvider.NarrativeUserSave.SaveDialogStepTime(seconds);
                break;
        }
    }
}
