using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Testers' parcels, at the table.</summary>
public sealed class MergeTokensCheatButton : CheatComponent<IMergeModel>
{
    [Inject] private ITokens _tokens = null!;

    [Authored] private int _amount = 10;
    [Authored] private Button _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += () => _tokens.CarryOut(_tokens.CreateTransaction((int)TokenId.Merge, _amount, "cheats"));
    }
}
