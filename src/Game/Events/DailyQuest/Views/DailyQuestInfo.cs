using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>Explains the day's tasks with the stone of the step that the player is at.</summary>
public sealed class DailyQuestInfo : FrameworkBehaviour<IDailyQuestsModel>
{
    [Inject] private IDailyQuestsModel _model = null!;

    [Authored] private Image _crystalImage = null!;

    protected override void OnStart() => _crystalImage.Sprite = _model.GetStepTokenSprite(_model.GetCurrentStepIndex());
}
