using Engine.UI;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.StarsChallege;

public sealed class StarsChallengeHudElement : LineEventHudElement<IStarsChallenge>;

/// <summary>Testers' buttons below the sky.</summary>
public sealed class StarsChallengeCheatsView : CheatComponent<IStarsChallenge>
{
    [Inject] private IStarsChallenge _starsChallenge = null!;

    [Authored] private Button _addButton = null!;
    [Authored] private Button _removeButton = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _addButton.Clicked += () => _starsChallenge.AddTokens(1);
        _removeButton.Clicked += () => _starsChallenge.AddTokens(-1);
    }
}
