using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>How far it is to the next picture of a story.</summary>
public sealed class SideCharacterQuestProgressBar : Component, IDataConsumer
{
    [Authored] private HorizontalProgressBar _progressBar = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<ISideCharacterQuest>() is not { } quest)
            return;
        _progressBar.Init(quest.GetCurrentStageStepsCount());
        _progressBar.ForceSetProgress(quest.GetStepInCurrentStage());
    }
}
