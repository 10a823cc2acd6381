using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Beside what is sold in the middle of a level: what the player still has, and could take instead.</summary>
public sealed class BoostersAtHand : Component
{
    private readonly List<ITokenToggle> _choices = [];

    [Inject] private IInstantiator _instantiator = null!;
    [Inject(Optional = true)] private Match3SceneSubmodule? _match3 = null;

    [Authored] private SceneObject _list = null!;
    [Authored] private SceneObject _booster = null!;
    [Authored] private SceneObject _window = null!;

    protected override void OnStart()
    {
        foreach (var button in _match3?.BoosterButtons ?? [])
            if (button.TokenAtHand is { } token)
                Show(button, token);
        SceneObject.SetActive(_list.Children.Count > 0);
    }

    private void Show(IBoosterButton button, IToken token)
    {
        var choice = _instantiator.Create(_booster, _list).GetComponent<ITokenToggle>()!;
        (choice.TokenId, choice.IsAvailable) = (token.Id, true);
        choice.OnChangeStateToken += (_, _) =>
        {
            // Whoever pressed a second one while the window closes would have neither.
            _choices.ForEach(other => other.IsAvailable = false);
            button.Choose();
            _window.RequireComponent<IView>().Hide();
        };
        _choices.Add(choice);
    }
}
