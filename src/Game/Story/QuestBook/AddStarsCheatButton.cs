using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Testers' button for stars, each of which is worth a won level at the next start.</summary>
public sealed class AddStarsCheatButton : CheatComponent<ITokens>
{
    [Inject] private ITokens _tokens = null!;

    [Authored] private int _starsToAdd = 1;
    [Authored] private Button _button = null!;

    protected override void OnStart() =>
        _button.Clicked += () => _tokens.CarryOut(_tokens.CreateTransaction((int)TokenId.Stars, _starsToAdd, "cheats"), new DataProvider(true));
}
