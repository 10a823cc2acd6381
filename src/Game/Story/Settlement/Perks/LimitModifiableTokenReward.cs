using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Perks.Impl;

public sealed class LimitModifiableTokenRewardData : IPerkRewardData
{
    [Authored] private TokenId _tokenId = default;

    /// <summary>Where the look of the reward comes from.</summary>
    public enum TemplateType
    {
        /// <summary>It is not shown.</summary>
        None = 0,
        Token = 1,
        Custom = 2,
    }

    public RewardEffectType RewardEffectType => RewardEffectType.Repeated;

    public int TokenId => (int)_tokenId;

    [Authored]
    public bool ModifyMaxValue { get; private set; }

    [Authored]
    public int NewMaxValue { get; private set; }

    [Authored]
    public TemplateType TemplateTypeForUse { get; private set; }

    [Authored]
    public SceneObject? CustomTokenTemplate { get; private set; }
}

/// <summary>Lets the player have more of a token at once, such as lives.</summary>
public sealed class LimitModifiableTokenReward(ITokens tokens, LimitModifiableTokenRewardData data) : IPerkReward
{
    public void Activate(IDataProvider effectData)
    {
        if (tokens.GetTokenById(data.TokenId) is not ILimitModifiable token)
            Log.Error("Token is null or not ILimitModifiable!");
        else if (data.ModifyMaxValue)
            token.ModifyMaxValue(data.NewMaxValue);
    }

    public RewardViewData[] GetRewardViewsData()
    {
        if (data.TemplateTypeForUse == LimitModifiableTokenRewardData.TemplateType.None || tokens.GetTokenById(data.TokenId) is not { } token)
            return [];
        var template = data.TemplateTypeForUse == LimitModifiableTokenRewardData.TemplateType.Custom ? data.CustomTokenTemplate : null;
        return [new RewardViewData(data.NewMaxValue, token, template, isMainView: true)];
    }

    public void Dispose()
    {
    }
}
