using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The bonuses that the chosen amulets bring along, and what the player pays for them.</summary>
public sealed class AmuletBonuses(
    IMatch3Module match3Module, ICommonMatch3Config commonMatch3Config, ITokens tokens, IAssets assets, LevelTransactionsAnalyticsFromGetter levelFromGetter)
{
    /// <summary>The amulets that cost nothing when the level was begun. They may have to wait for room on the board longer than that lasts.</summary>
    private List<int> _amuletsWithoutPrice = [];

    private readonly List<int> _paidTokens = [];

    public int Count => SelectedAmulets().Sum(amulet => amulet.Config.BombsReferences.Count);

    public void BeginLevel()
    {
        _amuletsWithoutPrice = match3Module.StartBombsConfigIds.FindAll(HasNoPrice);
        _paidTokens.Clear();
    }

    /// <summary>Answers them, each with its amulet's token.</summary>
    public List<(int TokenId, BaseChip Bonus)> Pay()
    {
        var bonuses = new List<(int, BaseChip)>();
        foreach (var (id, config) in SelectedAmulets())
        {
            if (!_amuletsWithoutPrice.Contains(id) && !HasNoPrice(id))
            {
                tokens.CarryOut(tokens.CreateTransaction(config.TokenId, -1, levelFromGetter.GetLevelFrom()));
                _paidTokens.Add(config.TokenId);
            }
            foreach (var reference in config.BombsReferences)
                if (assets.GetComponentFromAsset<BaseChip>(reference) is { } bonus)
                    bonuses.Add((config.TokenId, bonus));
        }
        return bonuses;
    }

    /// <summary>The level ends before its first move, and nobody has had anything for them.</summary>
    public void GiveBack()
    {
        foreach (var token in _paidTokens)
            tokens.GetTokenById(token)!.AddToAmount(1);
        _paidTokens.Clear();
    }

    private bool HasNoPrice(int boosterId) => match3Module.IsBoosterFree(boosterId) || match3Module.IsBoosterUnlimited(boosterId);

    private IEnumerable<(int BoosterId, AmuletConfig Config)> SelectedAmulets()
    {
        foreach (var id in match3Module.StartBombsConfigIds)
            if (commonMatch3Config.GetBoosterConfig(id) is AmuletConfig config)
                yield return (id, config);
    }
}
