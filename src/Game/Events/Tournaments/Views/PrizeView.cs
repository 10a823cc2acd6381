using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>A prize in a list: one good as it is, several in a chest that tells of them when it is tapped.</summary>
public sealed class PrizeView : FrameworkBehaviour<ITokens>
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private SceneObject _single = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Text _amount = null!;
    [Authored] private ChestTweenView _chest = null!;
    [Authored] private BubbleHint _chestHint = null!;
    [Authored] private SceneObject _chestHintTemplate = null!;

    public void Show(IReadOnlyList<TokenAmountById> prize, TokensChestType chestType)
    {
        base.OnWake();
        _single.SetActive(prize.Count == 1);
        _chest.SceneObject.SetActive(prize.Count > 1);
        if (prize is [var only] && _tokens.GetTokenById(only.TokenId) is { } token)
        {
            _icon.Sprite = token.Icon;
            _amount.Value = _localization.FormatAmount(token, only.Amount);
        }
        else if (prize.Count > 1)
        {
            _chest.SetSkin(chestType);
            _chestHint.OverrideBubbleHintTemplate(_chestHintTemplate, new DataProvider(prize));
        }
    }
}
