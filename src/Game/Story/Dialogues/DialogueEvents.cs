using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>Something begins to be explained: a step of a dialogue or of a lesson.</summary>
[Event("tutorial_start", Firebase = "type", Attribution = true)]
public sealed record TutorialStart(string Type) : EventData;

[Event("tutorial_end", Firebase = "type step_time skip", Attribution = true)]
public sealed record TutorialEnd(string TapInfo, string Type, int StepTime, int Skip) : EventData;

[Event("intro_started", Firebase = "first", Attribution = true)]
public sealed record IntroStarted(bool First) : EventData;

[Event("intro_finished", Firebase = "skip step_time first", Attribution = true)]
public sealed record IntroFinished(int Skip, int StepTime, bool First) : EventData;

/// <summary>A card about somebody was closed.</summary>
[Event("dlg_card", Firebase = "type step_time")]
public sealed record DlgCard(int StepTime, string TapInfo, string Type) : EventData;

public static class DialogueEvents
{
    public static void BindDialogueEvents(this Container container)
    {
        container.BindEvent<OnCharacterDialogStartSignal>(signal => new TutorialStart(signal.Type));
        container.BindEvent<OnCharacterDialogEndSignal>(signal => new TutorialEnd(
            AnalyticsUtils.TapInfoToString(signal.TapInfo), signal.Type, signal.StepTime, signal.WasSkipped ? 1 : 0));
        container.BindEvent<OnTutorialStepStartSignal>(signal => new TutorialStart(signal.Type));
        container.BindEvent<OnTutorialStepEndSignal>(signal => new TutorialEnd(signal.Visit.GetTaps(), signal.Type, signal.Visit.StepTime, signal.WasSkipped ? 1 : 0));
        container.BindEvent<OnIntroStartedSignal>(signal => new IntroStarted(signal.First));
        container.BindEvent<OnIntroFinishedSignal>(signal => new IntroFinished(signal.Skip, signal.StepTime, signal.First));
        container.BindEvent<OnDlgCardSignal>(signal => new DlgCard(signal.StepTime, AnalyticsUtils.TapInfoToString(signal.TapInfo), signal.Type));
    }
}
