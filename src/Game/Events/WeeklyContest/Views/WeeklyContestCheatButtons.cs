using Engine.UI;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Testers' button in the row of a task.</summary>
public sealed class ChallengeAddProgressCheatButton : CheatComponent<IWeeklyContestModel>
{
    [Authored] private int _progressToAdd = 1;
    [Authored] private Button _button = null!;

    protected override void OnStart() => _button.Clicked += () => SceneObject.GetComponentInParents<ChallengeView>()?.Task?.AddProgress(_progressToAdd);
}

public sealed class EventAddProgressCheatButton : CheatComponent<IWeeklyContestModel>
{
    [Authored] private int _progressToAdd = 1;
    [Authored] private Button _button = null!;

    protected override void OnStart() => _button.Clicked += () => SceneObject.GetComponentInParents<EventView>()?.Task?.AddProgress(_progressToAdd);
}

public sealed class WeeklyContestAddTokensCheatButton : CheatComponent<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModelCheats _model = null!;

    [Authored] private int _tokensToAdd = 5;
    [Authored] private Button _button = null!;

    protected override void OnStart() => _button.Clicked += () => _model.AddTokens(_tokensToAdd);
}
